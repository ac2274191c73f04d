import { openWeb } from '@/corvane/kit/navigation/open-outside';

import type { CompanyLocation } from './company';
import { postalAddress } from './company-texts';

export type Coordinates = { latitude: number; longitude: number };

/** Where a site is, if both of its coordinates are numbers. */
export function coordinatesOf(site: Partial<CompanyLocation> | null | undefined) {
  const [latitude, longitude] = [site?.latitude, site?.longitude].map(degrees);
  return latitude == null || longitude == null ? null : { latitude, longitude };
}

function degrees(value: unknown): number | null {
  const number = value == null || value === '' ? NaN : Number(value);
  return Number.isFinite(number) ? number : null;
}

/** Google's formatted address of a site, else the address joined from its parts. */
export const siteAddress = (site: Partial<CompanyLocation> | null | undefined): string =>
  site?.formatted_address || postalAddress(site);

/** Shows a site in the phone's maps: its very spot where that is known, else its address. */
export function openInMaps(site: CompanyLocation): Promise<void> {
  const spot = coordinatesOf(site);
  return spot
    ? openWeb(`${MAPS}${spot.latitude},${spot.longitude}`)
    : findInMaps(siteAddress(site));
}

/** Looks an address up in the phone's maps. */
export const findInMaps = (address: string): Promise<void> =>
  openWeb(MAPS + encodeURIComponent(address));

const MAPS = 'https://www.google.com/maps?q=';
