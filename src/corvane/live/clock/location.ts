import { askToLocate, mayLocate, whereAmIQuietly, type Coordinates } from '@/core/device/location';

// The clock goes on without a place, so nothing here fails.

export const hasLocationPermission = (): Promise<boolean> => mayLocate().catch(() => false);

export const ensureLocationPermission = (): Promise<boolean> => askToLocate().catch(() => false);

/** Where the phone is, if the app may know already: this never asks the member. */
export async function getCurrentCoords(patience?: number): Promise<Coordinates | null> {
  return (await hasLocationPermission()) ? whereAmIQuietly(patience).catch(() => null) : null;
}
