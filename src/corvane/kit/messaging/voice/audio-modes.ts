import { setAudioModeAsync } from 'expo-audio';

import { isCallUnderWay } from './call-under-way';
import { pausePlayback } from './playback';

async function allowRecording(allowsRecording: boolean): Promise<void> {
  // Don't change the audio mode during a call: Android would switch the call to the loudspeaker.
  if (!isCallUnderWay()) await setAudioModeAsync({ playsInSilentMode: true, allowsRecording });
}

/** Call before the microphone opens. Pauses playback, which would otherwise be recorded. */
export function setRecordingAudioMode(): Promise<void> {
  pausePlayback();
  return allowRecording(true);
}

/** Call once the microphone is closed, and before playing a recording. Never rejects. */
export const setPlaybackAudioMode = (): Promise<void> => allowRecording(false).catch(() => {});
