/*
 * Records with the browser's `MediaRecorder`, which delivers its data in an event, so `close`
 * stops it and waits for that event to get a blob URL.
 */
import type { Recorder } from './open-recorder';

/** The audio format of recordings made on a phone. Not all browsers support it. */
const MPEG_4 = 'audio/mp4';

export async function openRecorder(): Promise<Recorder> {
  const microphone = await navigator.mediaDevices.getUserMedia({ audio: true });
  const release = () => microphone.getTracks().forEach((track) => track.stop());
  try {
    const mimeType = MediaRecorder.isTypeSupported(MPEG_4) ? MPEG_4 : undefined;
    const recorder = new MediaRecorder(microphone, { mimeType });
    // `start` gets no time slice, so the data comes in one piece after `stop`.
    const recorded = new Promise<string>((resolve) => {
      recorder.ondataavailable = ({ data }) => resolve(URL.createObjectURL(data));
    });
    return {
      record: () => recorder.start(),
      close: async () => {
        // Read first, because `stop` makes the state `inactive`. Without a recording, `recorded`
        // would never resolve.
        const begun = recorder.state !== 'inactive';
        if (begun) recorder.stop();
        release();
        return begun ? recorded : null;
      },
    };
  } catch (failure) {
    release();
    throw failure;
  }
}
