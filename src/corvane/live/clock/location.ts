import { askToLocate, mayLocate, whereAmI, type Coordinates } from '@/core/device/location';

// The clock goes on without a place, so nothing here fails.

export const hasLocationPermission = (): Promise<boolean> => mayLocate().catch(() => false);

export const ensureLocationPermission = (): Promise<boolean> => askToLocate().catch(() => false);

/** Where the phone is, if the app may know already: this never asks the member. */
export async function getCurrentCoords(patience?: number): Promise<Coordinates | null> {
  if (!(await hasLocationPermission())) return null;
  const place = await whereAmI(patience).catch(() => null);
  return place === 'denied' ? null : place;
}
