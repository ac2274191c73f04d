import { openWeb } from '@/corvane/kit/navigation/open-outside';

import type { CompanyLocation } from './company';
import { postalAddress } from './company-texts';

export type Coordinates = { latitude: number; longitude: number };

/** The coordinates of a company's location, or null unless both are numbers. */
export function coordinatesOf(site: Partial<CompanyLocation> | null | undefined) {
  const [latitude, longitude] = [site?.latitude, site?.longitude].map(degrees);
  return latitude == null || longitude == null ? null : { latitude, longitude };
}

function degrees(value: unknown): number | null {
  const number = value == null || value === '' ? NaN : Number(value);
  return Number.isFinite(number) ? number : null;
}

/** The address of a company's location, as Google formats it or joined from its parts. */
export const siteAddress = (site: Partial<CompanyLocation> | null | undefined): string =>
  site?.formatted_address || postalAddress(site);

/** Opens a company's location in Google Maps, by its coordinates if they are known, else by its address. */
export function openInMaps(site: CompanyLocation): Promise<void> {
  const spot = coordinatesOf(site);
  return spot
    ? openWeb(`${MAPS}${spot.latitude},${spot.longitude}`)
    : findInMaps(siteAddress(site));
}

/** Opens Google Maps with a search for an address. */
export const findInMaps = (address: string): Promise<void> =>
  openWeb(MAPS + encodeURIComponent(address));

const MAPS = 'https://www.google.com/maps?q=';
