import * as Location from 'expo-location';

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
export async function whereAmI(patience = PATIENCE): Promise<Coordinates | 'denied'> {
  if (!(await askToLocate())) return 'denied';
  // Without a signal a phone may look for its position for ever.
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLong = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('No position within reach')), patience);
  });
  const reading = Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.Balanced });
  try {
    const { coords } = await Promise.race([reading, tooLong]);
    return { latitude: coords.latitude, longitude: coords.longitude };
  } finally {
    clearTimeout(timer);
  }
}
