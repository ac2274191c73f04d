import type { Call, CallInvite } from '@twilio/voice-react-native-sdk';
import { NativeModules } from 'react-native';

import { build } from '@/core/build';

import type { VoiceCall, VoiceInvite, VoiceSdk } from './voice-sdk-types';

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

function createClient({ Voice, CallInvite, Call }: Twilio): ReturnType<VoiceSdk['createClient']> {
  const voice = new Voice();
  const callOf = (call: Call): VoiceCall => ({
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
    },
    disconnect: () => call.disconnect(),
    mute: (on) => call.mute(on),
    sendDigits: (digits) => call.sendDigits(digits),
  });
  const inviteOf = (invite: CallInvite): VoiceInvite => ({
    ...callerOf(invite),
    accept: async () => callOf(await invite.accept()),
    reject: () => invite.reject(),
    onCancelled: (hear) => void invite.on(CallInvite.Event.Cancelled, () => hear()),
    onRejected: (hear) => void invite.on(CallInvite.Event.Rejected, () => hear()),
    onAnswered: (hear) => void invite.on(CallInvite.Event.Accepted, (call) => hear(callOf(call))),
  });

  return {
    register: async (token) => {
      // The native part would end the whole app over it.
      if (!build.firebase) throw new Error('This build has no Firebase to receive calls with.');
      await voice.register(token);
    },
    onInvite: (hear) => {
      const listener = (invite: CallInvite) => hear(inviteOf(invite));
      voice.on(Voice.Event.CallInvite, listener);
      return () => void voice.off(Voice.Event.CallInvite, listener);
    },
    connect: async (token, params) => {
      // Without it the phone's own notice of the call names nobody.
      const options = { params, notificationDisplayName: params.To };
      return callOf(await voice.connect(token, options));
    },
    audioDevices: async () => (await voice.getAudioDevices()).audioDevices,
  };
}

/** Who calls, as far as the SDK can read it. */
function callerOf(invite: CallInvite): { from: string; displayName?: string } {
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
