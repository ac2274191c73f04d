import { showAlert } from '@/core/device/dialogs';

import type { OutgoingFile } from '../outgoing-file';
import { askForMicrophone } from './ask-for-microphone';
import { setPlaybackAudioMode, setRecordingAudioMode } from './audio-modes';
import { openRecorder, type Recorder } from './open-recorder';

/** `kept` means that the microphone is closed and the recording is waiting to be sent. */
type RecorderStatus = 'idle' | 'recording' | 'kept';

const ignore = () => undefined;

/**
 * Records one voice note at a time. Opening the microphone takes several async steps, and the user
 * may leave during any of them. So each run has a number, and a recorder that opens for an outdated
 * run is closed at once.
 */
export class VoiceRecorder {
  private status: RecorderStatus = 'idle';
  private listeners = new Set<() => void>();
  private run = 0;
  private recorder: Recorder | null = null;
  private kept: Promise<string | null> | null = null;

  getStatus = (): RecorderStatus => this.status;

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  /** Starts recording, and resolves to whether it started. Shows an alert if it failed. */
  start = async (): Promise<boolean> => {
    void this.cancel();
    const { run } = this;
    const isCurrent = () => run === this.run;
    let recorder: Recorder | null = null;
    try {
      const allowed = await askForMicrophone();
      if (!isCurrent()) return false;
      if (!allowed) {
        showAlert('Microphone access', 'Enable microphone access to record voice messages.');
        return false;
      }
      this.change('recording');
      await setRecordingAudioMode();
      if (isCurrent()) recorder = await openRecorder();
      if (recorder && isCurrent()) {
        recorder.record();
        this.recorder = recorder;
        return true;
      }
    } catch {
      if (isCurrent()) {
        this.end();
        showAlert('Recording failed', 'Could not start recording on this device.');
      }
    }
    void close(recorder).catch(ignore);
    return false;
  };

  /** Closes the microphone but keeps the recording, as when the user leaves the screen. */
  keep = (): void => {
    if (this.status !== 'recording') return;
    if (!this.recorder) return void this.cancel();
    this.kept = this.closeMicrophone();
    this.kept.catch(ignore);
    this.change('kept');
  };

  /**
   * Ends the recording. Resolves to the voice note, or null if there is none. Shows an alert if it
   * couldn't be saved.
   */
  finish = async (): Promise<OutgoingFile | null> => {
    const recorded = this.kept ?? this.closeMicrophone();
    this.end();
    try {
      const uri = await recorded;
      return uri ? { uri, name: `voice_${Date.now()}.m4a`, mimeType: 'audio/m4a' } : null;
    } catch {
      showAlert('Recording failed', 'The voice message could not be saved.');
      return null;
    }
  };

  cancel = async (): Promise<void> => {
    const closed = this.closeMicrophone();
    this.end();
    await closed.catch(ignore);
  };

  private async closeMicrophone(): Promise<string | null> {
    const { recorder } = this;
    this.recorder = null;
    return recorder && close(recorder);
  }

  private end(): void {
    this.run += 1;
    this.kept = null;
    this.change('idle');
  }

  private change(status: RecorderStatus): void {
    this.status = status;
    this.listeners.forEach((listener) => listener());
  }
}

async function close(recorder: Recorder | null): Promise<string | null> {
  try {
    return recorder && (await recorder.close());
  } finally {
    await setPlaybackAudioMode();
  }
}
