/** Loaded at first use: the framework's preview app complains when it is loaded at all. */
export const loadPush = async (): Promise<typeof import('expo-notifications')> =>
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  require('expo-notifications');
