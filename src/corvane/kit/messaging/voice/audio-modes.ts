import { setAudioModeAsync } from 'expo-audio';

import { isCallUnderWay } from './call-under-way';
import { pausePlayback } from './playback';

async function allowRecording(allowsRecording: boolean): Promise<void> {
  // Android would put the call on the loudspeaker.
  if (!isCallUnderWay()) await setAudioModeAsync({ playsInSilentMode: true, allowsRecording });
}

/** Before the microphone opens: what is being played would be recorded, so it pauses. */
export function setRecordingAudioMode(): Promise<void> {
  pausePlayback();
  return allowRecording(true);
}

/** Once the microphone is closed, and before a recording is played. It never fails. */
export const setPlaybackAudioMode = (): Promise<void> => allowRecording(false).catch(() => {});
