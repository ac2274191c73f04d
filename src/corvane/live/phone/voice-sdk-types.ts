/** The functions of a calling SDK that the app uses. */
export type VoiceSdk = {
  createClient: () => VoiceClient;
};

export type VoiceClient = {
  /** Registers this phone for the incoming calls of the token's user. */
  register: (token: string) => Promise<void>;
  unregister: (token: string) => Promise<void>;
  /**
   * Subscribes to incoming calls, including one that is there already. Returns the unsubscribe
   * function.
   */
  onInvite: (hear: (invite: VoiceInvite) => void) => () => void;
  connect: (token: string, params: Record<string, string>) => Promise<VoiceCall>;
  /**
   * Routes the audio to the loudspeaker, or back to the headset or earpiece. Resolves to whether
   * that worked.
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
  /** Called when the user answers the call in the system's notification instead of the app. */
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
