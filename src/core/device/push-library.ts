/**
 * Loads Expo's notification library on first use, because importing it in Expo Go logs a warning.
 */
export const loadPush = async (): Promise<typeof import('expo-notifications')> =>
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  require('expo-notifications');
