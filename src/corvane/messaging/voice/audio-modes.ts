import { setAudioModeAsync, type AudioMode } from 'expo-audio';

const audibleWhenSilenced: Partial<AudioMode> = { playsInSilentMode: true };

/** Before the microphone opens. */
export const setRecordingAudioMode = (): Promise<void> =>
  setAudioModeAsync({ ...audibleWhenSilenced, allowsRecording: true });

/** Once the microphone is closed, and before a recording is played. It never fails. */
export const setPlaybackAudioMode = (): Promise<void> =>
  setAudioModeAsync({ ...audibleWhenSilenced, allowsRecording: false }).catch(() => {});
