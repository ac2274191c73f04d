import { requestRecordingPermissionsAsync } from 'expo-audio';

import { whenInForeground } from '@/core/device/foreground';

/**
 * Asks for the microphone permission. If granted, waits until the app is in the foreground, so that
 * the microphone never opens in the background.
 */
export async function askForMicrophone(): Promise<boolean> {
  const { granted } = await requestRecordingPermissionsAsync();
  if (granted) await whenInForeground();
  return granted;
}
