import * as Location from 'expo-location';

import { inTime } from '@/core/in-time';

export type Coordinates = { latitude: number; longitude: number };

/** Timeout for reading the position, in ms. */
const PATIENCE = 20_000;

/** Whether the location permission is granted. Shows no prompt. */
export const mayLocate = async (): Promise<boolean> =>
  (await Location.getForegroundPermissionsAsync()).granted;

/** Whether the location permission is granted, after prompting for it if the system allows. */
export async function askToLocate(): Promise<boolean> {
  const access = await Location.getForegroundPermissionsAsync();
  if (access.granted) return true;
  if (!access.canAskAgain && access.status !== Location.PermissionStatus.UNDETERMINED) return false;
  return (await Location.requestForegroundPermissionsAsync()).granted;
}

/** The current position, after prompting for the permission. Throws on a timeout. */
export const whereAmI = async (): Promise<Coordinates | 'denied'> =>
  (await askToLocate()) ? read(true) : 'denied';

/**
 * The current position, without any prompt. Throws without the permission, or after `patience` ms.
 */
export const whereAmIQuietly = (patience = PATIENCE): Promise<Coordinates> => read(false, patience);

/** With `mayAsk`, the phone offers to turn location services on if they are off. */
async function read(mayAsk: boolean, patience = PATIENCE): Promise<Coordinates> {
  const reading = Location.getCurrentPositionAsync({
    accuracy: Location.Accuracy.Balanced,
    mayShowUserSettingsDialog: mayAsk,
  });
  // Without a signal the reading may never finish.
  const position = await inTime(patience, reading, null);
  if (!position) throw new Error('No position within reach');
  const { latitude, longitude } = position.coords;
  return { latitude, longitude };
}
