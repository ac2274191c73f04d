import { askToLocate, mayLocate, whereAmIQuietly, type Coordinates } from '@/core/device/location';

// The time clock works without a location, so these functions never reject.

export const hasLocationPermission = (): Promise<boolean> => mayLocate().catch(() => false);

export const ensureLocationPermission = (): Promise<boolean> => askToLocate().catch(() => false);

/** The phone's location, or null. Never asks for the permission. */
export async function getCurrentCoords(patience?: number): Promise<Coordinates | null> {
  return (await hasLocationPermission()) ? whereAmIQuietly(patience).catch(() => null) : null;
}
