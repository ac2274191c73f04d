/** What the app needs of a calling SDK. */
export type VoiceSdk = {
  createClient: () => VoiceClient;
};

export type VoiceClient = {
  /** Has the service send a person's calls to this phone. The token says whose. */
  register: (token: string) => Promise<void>;
  unregister: (token: string) => Promise<void>;
  /** Hears of incoming calls, also of one that is there already; returns what stops the hearing. */
  onInvite: (hear: (invite: VoiceInvite) => void) => () => void;
  connect: (token: string, params: Record<string, string>) => Promise<VoiceCall>;
  /**
   * Takes the sound to the loudspeaker, or back to the headset or the ear. Resolves to whether it is
   * there.
   */
  setSpeaker: (on: boolean) => Promise<boolean>;
};

export type VoiceInvite = {
  from: string;
  displayName?: string;
  accept: () => Promise<VoiceCall>;
  reject: () => Promise<void>;
  onCancelled: (hear: () => void) => void;
  onRejected: (hear: () => void) => void;
  /** Answered outside the app's own screen, from the system's notification. */
  onAnswered: (hear: (call: VoiceCall) => void) => void;
};

export type VoiceCallEvent =
  'ringing' | 'connected' | 'reconnecting' | 'reconnected' | 'connectFailure' | 'disconnected';

export type VoiceCall = {
  on: (event: VoiceCallEvent, hear: () => void) => void;
  disconnect: () => Promise<unknown>;
  mute: (on: boolean) => Promise<unknown>;
  sendDigits: (digits: string) => Promise<unknown>;
};
