import { requestRecordingPermissionsAsync } from 'expo-audio';

import { whenInForeground } from '@/core/device/foreground';

/** Whether the microphone may be used. It never opens while the app is out of sight. */
export async function askForMicrophone(): Promise<boolean> {
  const { granted } = await requestRecordingPermissionsAsync();
  if (granted) await whenInForeground();
  return granted;
}
