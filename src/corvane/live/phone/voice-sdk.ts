import type { Call, CallInvite } from '@twilio/voice-react-native-sdk';
import { NativeModules } from 'react-native';

import { build } from '@/core/build';
import { push } from '@/core/device/push';

import { nativeCalls } from './native-calls';
import type { VoiceCall, VoiceClient, VoiceInvite, VoiceSdk } from './voice-sdk-types';

type Twilio = typeof import('@twilio/voice-react-native-sdk');

export const isTwilioVoiceAvailable = (): boolean => !!NativeModules.TwilioVoiceReactNative;

/** The calling SDK, loaded at its first use. Nothing in a build without its native part. */
export function loadTwilioVoice(): VoiceSdk | null {
  if (!isTwilioVoiceAvailable()) return null;
  try {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- its first lines fail without the native part
    const twilio: Twilio = require('@twilio/voice-react-native-sdk');
    return { createClient: () => createClient(twilio) };
  } catch {
    return null;
  }
}

function createClient({ AudioDevice, Call, CallInvite, Voice }: Twilio): VoiceClient {
  const voice = new Voice();
  const callOf = (call: Call): VoiceCall => {
    nativeCalls()?.watchCall();
    return {
      on: (event, hear) => {
        const name = {
          ringing: Call.Event.Ringing,
          connected: Call.Event.Connected,
          reconnecting: Call.Event.Reconnecting,
          reconnected: Call.Event.Reconnected,
          connectFailure: Call.Event.ConnectFailure,
          disconnected: Call.Event.Disconnected,
        }[event];
        call.on(name, () => hear());
        // It may have come about before anybody listened.
        if (event === 'connected' && call.getState() === Call.State.Connected) hear();
      },
      disconnect: () => call.disconnect(),
      mute: (on) => call.mute(on),
      sendDigits: (digits) => call.sendDigits(digits),
    };
  };
  const inviteOf = (invite: CallInvite): VoiceInvite => ({
    ...callerOf(invite),
    accept: async () => callOf(await invite.accept()),
    reject: () => invite.reject(),
    onCancelled: (hear) => void invite.on(CallInvite.Event.Cancelled, () => hear()),
    onRejected: (hear) => void invite.on(CallInvite.Event.Rejected, () => hear()),
    onAnswered: (hear) => void invite.on(CallInvite.Event.Accepted, (call) => hear(callOf(call))),
  });
  /** What is left to hear of an invite that was answered before anybody listened. */
  const answeredInviteOf = (call: Call): VoiceInvite => ({
    ...callerOf(call),
    accept: async () => callOf(call),
    reject: async () => undefined,
    onCancelled: () => undefined,
    onRejected: () => undefined,
    onAnswered: (hear) => hear(callOf(call)),
  });
  const heard = new Set<string>();

  return {
    register: async (token) => {
      // The native part would end the whole app over it.
      if (!build.firebase) throw new Error('This build has no Firebase to receive calls with.');
      await push?.freeAddress();
      await voice.register(token);
    },
    unregister: async (token) => {
      if (build.firebase) await voice.unregister(token);
    },
    onInvite: (hear) => {
      let listening = true;
      const listener = (invite: CallInvite) => {
        if (!listening || heard.has(invite.getCallSid())) return;
        heard.add(invite.getCallSid());
        hear(inviteOf(invite));
      };
      voice.on(Voice.Event.CallInvite, listener);
      // The phone starts the app for a call, which rings or was answered by the time it runs.
      const catchUp = async () => {
        (await voice.getCallInvites()).forEach((invite) => listener(invite));
        const calls = await voice.getCalls();
        if (listening) calls.forEach((call) => hear(answeredInviteOf(call)));
      };
      catchUp().catch((failure) => console.warn('No word of earlier calls', failure));
      return () => {
        listening = false;
        voice.off(Voice.Event.CallInvite, listener);
      };
    },
    connect: async (token, params) => {
      // Without it the phone's own notification of the call names nobody.
      const options = { params, notificationDisplayName: params.To };
      return callOf(await voice.connect(token, options));
    },
    setSpeaker: async (on) => {
      if (!on) {
        await nativeCalls()?.leaveSpeaker();
        return true;
      }
      const { audioDevices } = await voice.getAudioDevices();
      const speaker = audioDevices.find(({ type }) => type === AudioDevice.Type.Speaker);
      await speaker?.select();
      return !!speaker;
    },
  };
}

/** Who calls, as far as the SDK can read it. */
function callerOf(invite: CallInvite | Call): { from: string; displayName?: string } {
  const read = <T>(reader: () => T): T | undefined => {
    try {
      return reader();
    } catch {
      return undefined;
    }
  };
  const params = read(() => invite.getCustomParameters() as Record<string, string>);
  return {
    from: read(() => invite.getFrom()) ?? '',
    displayName: params?.displayName ?? params?.DisplayName,
  };
}
