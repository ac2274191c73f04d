/** Loads the library on first use: the framework's preview app warns as soon as it is imported. */
export const loadPush = async (): Promise<typeof import('expo-notifications')> =>
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  require('expo-notifications');
