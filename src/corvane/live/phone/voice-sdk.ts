import type { Call, CallInvite } from '@twilio/voice-react-native-sdk';
import { NativeModules } from 'react-native';

import { build } from '@/core/build';
import { push } from '@/core/device/push';

import { nativeCalls } from './native-calls';
import type { VoiceCall, VoiceClient, VoiceInvite, VoiceSdk } from './voice-sdk-types';

type Twilio = typeof import('@twilio/voice-react-native-sdk');

export const isTwilioVoiceAvailable = (): boolean => !!NativeModules.TwilioVoiceReactNative;

/** The calling SDK, loaded on first use. Null in a build without the native module. */
export function loadTwilioVoice(): VoiceSdk | null {
  if (!isTwilioVoiceAvailable()) return null;
  try {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- importing it fails without the native module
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
        // Run the handler now if the call connected before it was added.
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
  /** Wraps a call that was answered before the app was listening as an accepted invite. */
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
      // Throw an error here: without Firebase, registering would crash the app in native code.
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
      // Pass on earlier calls: one that started the app is already ringing or answered by now.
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
      // Set a display name: without one, the system's call notification names nobody.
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

/** The caller's number and name, as far as the SDK can read them. */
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
