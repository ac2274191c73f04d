import * as Location from 'expo-location';

import { inTime } from '@/core/in-time';

export type Coordinates = { latitude: number; longitude: number };

const PATIENCE = 20_000;

/** Whether the app may read the position now. Asks nobody. */
export const mayLocate = async (): Promise<boolean> =>
  (await Location.getForegroundPermissionsAsync()).granted;

/** Whether the app may read the position, after asking where the system still lets it ask. */
export async function askToLocate(): Promise<boolean> {
  const access = await Location.getForegroundPermissionsAsync();
  if (access.granted) return true;
  if (!access.canAskAgain && access.status !== Location.PermissionStatus.UNDETERMINED) return false;
  return (await Location.requestForegroundPermissionsAsync()).granted;
}

/** The current position, after asking for access. Fails when the device can't tell it in time. */
export const whereAmI = async (): Promise<Coordinates | 'denied'> =>
  (await askToLocate()) ? read(true) : 'denied';

/** The current position where the app may read it. It asks nobody, and fails just the same. */
export const whereAmIQuietly = (patience = PATIENCE): Promise<Coordinates> => read(false, patience);

/** With `mayAsk` the phone offers to switch its location on where that is off. */
async function read(mayAsk: boolean, patience = PATIENCE): Promise<Coordinates> {
  const reading = Location.getCurrentPositionAsync({
    accuracy: Location.Accuracy.Balanced,
    mayShowUserSettingsDialog: mayAsk,
  });
  // Without a signal a phone may look for its position for ever.
  const position = await inTime(patience, reading, null);
  if (!position) throw new Error('No position within reach');
  const { latitude, longitude } = position.coords;
  return { latitude, longitude };
}
