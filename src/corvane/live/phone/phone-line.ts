import { getWorkstationId } from '@/core/spaces/active-workstation';

import type { VoiceCall, VoiceClient, VoiceInvite } from './voice-sdk-types';

export type CallStatus = 'idle' | 'incoming' | 'connecting' | 'ringing' | 'connected' | 'ended';

export type CallState = {
  status: CallStatus;
  muted: boolean;
  speakerOn: boolean;
  /** Whole seconds since the call connected. */
  duration: number;
  incoming: { from: string; displayName?: string } | null;
  party: { name: string; number: string } | null;
  /** The space that was active when the call began. The call's outcome is saved there. */
  space: number | null;
};

export type CallServices = {
  /**
   * Returns the client of the calling SDK, always the same one. Null in a build without the SDK.
   */
  client: () => VoiceClient | null;
  fetchToken: (identity: string) => Promise<string | null>;
  askForMicrophone: () => Promise<boolean>;
  /** Tells the user that calls need the microphone permission. */
  tellMicrophoneNeeded: () => void;
};

const IDLE: CallState = {
  status: 'idle',
  muted: false,
  speakerOn: false,
  duration: 0,
  incoming: null,
  party: null,
  space: null,
};

export function personIdFromIdentity(identity: string): string | null {
  return /(?:mobile|web)-(\d+)/.exec(identity)?.[1] ?? null;
}

const ignore = () => undefined;

/**
 * Handles at most one call at a time. Starting a call takes several async steps, and either side
 * may hang up during any of them. So each attempt has a number, and a call that arrives for an
 * outdated attempt is disconnected at once.
 */
export class PhoneLine {
  private state = IDLE;
  private listeners = new Set<() => void>();
  private attempt = 0;
  private call: VoiceCall | null = null;
  private invite: VoiceInvite | null = null;
  private timer: ReturnType<typeof setInterval> | undefined;

  constructor(
    private services: CallServices,
    private identity = '',
  ) {}

  getState = (): CallState => this.state;

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  /** Sets the user's identity at Twilio for outgoing calls. Changing it ends the current call. */
  setIdentity(identity: string): void {
    if (identity !== this.identity) this.leave();
    this.identity = identity;
  }

  placeCall = async (to: string, from: string, displayName?: string): Promise<void> => {
    const client = this.services.client();
    if (!client) return;
    this.endCall();
    this.declineInvite();
    const isCurrent = this.begin({
      duration: 0,
      party: { name: displayName || to, number: to },
      space: getWorkstationId(),
    });
    try {
      const mayTalk = await this.mayTalk();
      if (!isCurrent()) return;
      if (!mayTalk) {
        this.change({ status: 'idle' });
        return this.services.tellMicrophoneNeeded();
      }
      const token = await this.services.fetchToken(this.identity);
      if (!isCurrent()) return;
      if (!token) return this.change({ status: 'idle' });
      const personId = personIdFromIdentity(this.identity);
      const call = await client.connect(token, {
        To: to,
        From: from,
        ...(personId && { PersonAdminId: personId }),
      });
      this.take(call, isCurrent());
    } catch {
      if (isCurrent()) this.change({ status: 'idle' });
    }
  };

  acceptIncoming = async (): Promise<void> => {
    const { invite } = this;
    if (!invite) return;
    const isCurrent = this.begin({ party: partyOf(invite) });
    try {
      const mayTalk = await this.mayTalk();
      if (!isCurrent()) return;
      if (!mayTalk) {
        // Reject the call: without the permission, Android would silently fail to answer it.
        await this.rejectIncoming();
        return this.services.tellMicrophoneNeeded();
      }
      const answered = invite.accept();
      this.invite = null;
      this.change({ incoming: null });
      this.take(await answered, isCurrent());
    } catch {
      if (!isCurrent()) return;
      this.invite = null;
      this.change({ status: 'idle', incoming: null });
    }
  };

  rejectIncoming = async (): Promise<void> => {
    if (!this.invite) return;
    this.attempt += 1;
    this.change({ status: 'idle' });
    await this.declineInvite();
  };

  hangup = (): void => {
    this.endCall();
    void this.declineInvite();
    this.change({ status: 'ended' });
  };

  toggleMute = async (): Promise<void> => {
    const { call } = this;
    const muted = !this.state.muted;
    try {
      await call?.mute(muted);
      if (call && call === this.call) this.change({ muted });
    } catch {
      // Muting failed: `muted` stays as it was.
    }
  };

  toggleSpeaker = async (): Promise<void> => {
    const speakerOn = !this.state.speakerOn;
    try {
      if (await this.services.client()?.setSpeaker(speakerOn)) this.change({ speakerOn });
    } catch {
      // Switching failed: `speakerOn` stays as it was.
    }
  };

  sendDigits = (digits: string): void => {
    this.call?.sendDigits(digits).catch(ignore);
  };

  /** Clears the finished call, after its outcome was noted. */
  reset = (): void => {
    this.endCall();
    this.change({
      status: this.invite ? 'incoming' : 'idle',
      speakerOn: false,
      duration: 0,
      party: null,
    });
  };

  /** The functions by which screens control the call. */
  readonly actions = {
    placeCall: this.placeCall,
    acceptIncoming: this.acceptIncoming,
    rejectIncoming: this.rejectIncoming,
    hangup: this.hangup,
    toggleMute: this.toggleMute,
    toggleSpeaker: this.toggleSpeaker,
    sendDigits: this.sendDigits,
    reset: this.reset,
  };

  /** Ends any call or invite. A pending attempt can't start a call afterwards. */
  leave = (): void => {
    this.endCall();
    void this.declineInvite();
    this.change(IDLE);
  };

  /** Handles an incoming call. Rejects it if there is a call already. */
  hearInvite = (invite: VoiceInvite): void => {
    if (['incoming', 'connecting', 'ringing', 'connected'].includes(this.state.status)) {
      // Busy: the current call goes on undisturbed.
      void invite.reject().catch(ignore);
      return;
    }
    this.invite = invite;
    this.change({
      status: 'incoming',
      incoming: { from: invite.from, displayName: invite.displayName },
      // Clear the party, or a caller without a number would show the previous call's name.
      party: null,
      space: getWorkstationId(),
    });
    const whilePending = (then: () => void) => () => {
      if (this.invite !== invite) return;
      this.invite = null;
      this.attempt += 1;
      then();
    };
    invite.onCancelled(
      whilePending(() =>
        // A missed call gets an outcome too, so keep the caller as the party.
        this.change({ status: 'ended', incoming: null, party: partyOf(invite) }),
      ),
    );
    invite.onRejected(whilePending(() => this.change({ status: 'idle', incoming: null })));
    invite.onAnswered((call) =>
      whilePending(() => {
        this.begin({ incoming: null, party: partyOf(invite) });
        this.take(call, true);
      })(),
    );
  };

  /** Whether the microphone may be used. True if the permission request itself fails. */
  private mayTalk = (): Promise<boolean> => this.services.askForMicrophone().catch(() => true);

  /** Starts an attempt. The returned function checks whether the attempt is still current. */
  private begin(change: Partial<CallState>): () => boolean {
    const attempt = ++this.attempt;
    // Switch the speaker off, or the phone would keep the previous call's setting.
    void this.services.client()?.setSpeaker(false).catch(ignore);
    this.change({ status: 'connecting', muted: false, speakerOn: false, ...change });
    return () => attempt === this.attempt;
  }

  private take(call: VoiceCall, wanted: boolean): void {
    if (!wanted) return void call.disconnect().catch(ignore);
    this.call = call;
    const whileCurrent = (then: () => void) => () => {
      if (this.call === call) then();
    };
    const over = (change: Partial<CallState>) =>
      whileCurrent(() => {
        this.call = null;
        this.attempt += 1;
        clearInterval(this.timer);
        this.change({ status: 'ended', ...change });
      });
    call.on(
      'ringing',
      whileCurrent(() => this.change({ status: 'ringing' })),
    );
    call.on('connected', whileCurrent(this.startCounting));
    call.on(
      'reconnecting',
      whileCurrent(() => this.change({ status: 'connecting' })),
    );
    call.on(
      'reconnected',
      whileCurrent(() => this.change({ status: 'connected' })),
    );
    call.on('connectFailure', over({}));
    call.on('disconnected', over({ muted: false }));
  }

  private startCounting = (): void => {
    clearInterval(this.timer);
    const start = Date.now();
    this.change({ status: 'connected', duration: 0 });
    this.timer = setInterval(
      () => this.change({ duration: Math.floor((Date.now() - start) / 1000) }),
      1000,
    );
  };

  private endCall(): void {
    this.attempt += 1;
    clearInterval(this.timer);
    const { call } = this;
    this.call = null;
    call?.disconnect().catch(ignore);
  }

  private async declineInvite(): Promise<void> {
    const { invite } = this;
    if (!invite) return;
    this.invite = null;
    this.change({ incoming: null });
    await invite.reject().catch(ignore);
  }

  private change(change: Partial<CallState>): void {
    this.state = { ...this.state, ...change };
    this.listeners.forEach((listener) => listener());
  }
}

const partyOf = ({ from, displayName }: VoiceInvite) => ({
  name: displayName || from,
  number: from,
});
