import { requestRecordingPermissionsAsync } from 'expo-audio';

import { whenInFront } from '@/core/device/foreground';

/** Whether the microphone may be used. It never opens while the app is out of sight. */
export async function askForMicrophone(): Promise<boolean> {
  const { granted } = await requestRecordingPermissionsAsync();
  if (granted) await whenInFront();
  return granted;
}
