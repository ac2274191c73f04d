import { askForMicrophone } from './ask-for-microphone';
import { setPlaybackAudioMode, setRecordingAudioMode } from './audio-modes';
import { exchangeSdp, fetchRealtimeToken, type RealtimeToken } from './realtime-grant';
import { NO_TEXT, reduceTranscriptEvent, type TranscriptState } from './transcript';
import { loadWebrtc } from './webrtc';
import type { DataChannel, Microphone, PeerConnection, WebrtcStack } from './webrtc-types';

export type DictationStatus = 'idle' | 'connecting' | 'listening' | 'done' | 'error' | 'fallback';
export type DictationFailure = 'token' | 'permission' | 'connect' | 'no-transcript';

export const FAILURE_MESSAGES: Record<DictationFailure, string> = {
  token: "Couldn't get a voice session from the server. Check your connection and try again.",
  permission: 'Microphone access is off. Enable it in Settings to dictate.',
  connect: "Couldn't connect to live transcription. You can still record a voice note.",
  'no-transcript': "Connected, but didn't hear any speech. Try again and speak after “Listening”.",
};

type DictationState = TranscriptState & {
  status: DictationStatus;
  failure: DictationFailure | null;
};

/** What one dictation holds open, such as the microphone and the connection. */
type Line = {
  recordingMode?: boolean;
  microphone?: Microphone;
  peer?: PeerConnection;
  channel?: DataChannel;
};

/**
 * Live speech to text: the microphone is streamed to a transcription service. Connecting takes
 * several async steps, and the user may leave during any of them. So each run has a number, and
 * whatever opens for an outdated run is closed at once.
 */
export class Dictation {
  private state: DictationState = { status: 'idle', failure: null, ...NO_TEXT };
  private listeners = new Set<() => void>();
  private run = 0;
  private line: Line | null = null;
  private heard = false;

  getState = (): DictationState => this.state;

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  /** Starts dictation. Never rejects: a failure is reported in the state. */
  start = async (): Promise<void> => {
    void this.release();
    const { run } = this;
    const isCurrent = () => run === this.run;
    const fail = (failure: DictationFailure, reason?: unknown) => {
      if (isCurrent()) this.fail(failure, reason);
    };
    this.heard = false;
    this.change({ status: 'connecting', failure: null, ...NO_TEXT });

    try {
      if (!(await askForMicrophone())) return fail('permission');
    } catch (reason) {
      return fail('permission', reason);
    }
    if (!isCurrent()) return;
    const line: Line = {};
    this.line = line;

    let grant: RealtimeToken;
    try {
      grant = await fetchRealtimeToken();
    } catch (reason) {
      return fail('token', reason);
    }
    if (!isCurrent()) return;
    const webrtc = loadWebrtc();
    if (!webrtc) return fail('connect');

    try {
      await this.connect(webrtc, grant, line, () => {
        if (!isCurrent()) throw new Error('Nobody dictates any more.');
      });
    } catch (reason) {
      await close(line);
      fail('connect', reason);
    }
  };

  private async connect(
    webrtc: WebrtcStack,
    grant: RealtimeToken,
    line: Line,
    goOn: () => void,
  ): Promise<void> {
    line.recordingMode = true;
    await setRecordingAudioMode();
    goOn();
    const microphone = await webrtc.mediaDevices.getUserMedia({ audio: true });
    line.microphone = microphone;
    goOn();
    const peer = new webrtc.RTCPeerConnection();
    line.peer = peer;
    peer.onconnectionstatechange = () => {
      if (peer.connectionState !== 'failed' || this.line !== line) return;
      void this.release();
      this.fail('connect', 'connection lost');
    };
    microphone.getTracks().forEach((track) => peer.addTrack(track, microphone));
    const channel = peer.createDataChannel('oai-events');
    line.channel = channel;
    channel.onopen = () => this.change({ status: 'listening' });
    channel.onmessage = ({ data }) => this.hear(data);

    const offer = await peer.createOffer();
    goOn();
    await peer.setLocalDescription(offer);
    goOn();
    const sdp = await exchangeSdp(grant, offer.sdp ?? peer.localDescription?.sdp ?? '');
    goOn();
    await peer.setRemoteDescription(new webrtc.RTCSessionDescription({ type: 'answer', sdp }));
    goOn();
    if (this.state.status === 'connecting') this.change({ status: 'listening' });
  }

  /** Stops dictation. Resolves once the microphone is closed. */
  stop = async (): Promise<void> => {
    const released = this.release();
    const { run } = this;
    await released;
    if (run !== this.run) return;
    const { status, final } = this.state;
    if (status === 'error' || status === 'fallback') return;
    const nothingHeard = status === 'listening' && !this.heard && !final;
    this.change(nothingHeard ? { status: 'error', failure: 'no-transcript' } : { status: 'done' });
  };

  /**
   * Stops dictation when the user leaves the screen or the app. Does nothing while the microphone
   * permission is being requested, because that dialog covers the app too.
   */
  leave = (): void => {
    if (this.line) void this.stop();
  };

  /** Closes the microphone and the connection without changing the status. */
  release = async (): Promise<void> => {
    this.run += 1;
    const { line } = this;
    this.line = null;
    if (line) await close(line);
  };

  private hear(data: unknown): void {
    if (typeof data !== 'string') return;
    const { final, partial } = this.state;
    const before = { final, partial };
    const after = reduceTranscriptEvent(before, parsed(data));
    if (after === before) return;
    this.heard = true;
    this.change(after);
  }

  private fail(failure: DictationFailure, reason?: unknown): void {
    const detail = reason instanceof Error ? reason.message : String(reason ?? '');
    console.warn(`[dictation] failed step=${failure}${detail && ` detail=${detail}`}`);
    this.change({ failure, status: failure === 'connect' ? 'fallback' : 'error' });
  }

  private change(change: Partial<DictationState>): void {
    this.state = { ...this.state, ...change };
    this.listeners.forEach((listener) => listener());
  }
}

/**
 * Closes the resources of a dictation. It can be called again for resources that were opened after
 * the first call.
 */
async function close(line: Line): Promise<void> {
  const { channel, microphone, peer, recordingMode } = line;
  line.channel = line.microphone = line.peer = undefined;
  line.recordingMode = false;
  if (channel) channel.onopen = channel.onmessage = null;
  const steps = [
    () => channel?.close(),
    () => microphone?.getTracks().forEach((track) => track.stop()),
    () => peer?.close(),
    () => microphone?.release?.(),
  ];
  for (const step of steps) {
    try {
      step();
    } catch {
      // Ignore the error of one resource, so that the others are still closed.
    }
  }
  if (recordingMode) await setPlaybackAudioMode();
}

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}
