import { openLink } from './links';

/** Shows a place, given as a "geo:" address, in the map app. False where the device has none. */
export const openMapApp = (address: string): Promise<boolean> => openLink(address);
