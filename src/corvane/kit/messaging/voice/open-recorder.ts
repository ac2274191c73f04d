import { AudioModule, RecordingPresets } from 'expo-audio';

export type Recorder = {
  record: () => void;
  /**
   * Releases the microphone, even if `record` wasn't called. Resolves to the recording's URI. If
   * nothing was recorded, resolves to null or rejects.
   */
  close: () => Promise<string | null>;
};

export async function openRecorder(): Promise<Recorder> {
  const recorder = new AudioModule.AudioRecorder(RecordingPresets.HIGH_QUALITY);
  try {
    await recorder.prepareToRecordAsync(RecordingPresets.HIGH_QUALITY);
  } catch (failure) {
    recorder.release();
    throw failure;
  }
  return {
    record: () => recorder.record(),
    close: async () => {
      try {
        // Don't use `recorder.uri`: it names a file even if the recording was too short to be
        // saved.
        const end = (await recorder.stop()) as { url?: string } | undefined;
        if (!end?.url) throw new Error('Nothing was recorded.');
        return end.url;
      } finally {
        recorder.release();
      }
    },
  };
}
