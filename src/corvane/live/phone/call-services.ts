import { Platform } from 'react-native';

import { api } from '@/core/api/client';
import { showAlert } from '@/core/device/dialogs';
import { askForMicrophone } from '@/corvane/kit/messaging/voice/ask-for-microphone';
import { reportVoipRegistration } from '@/corvane/live/push/business-push';

import { askToShowWhenLocked } from './locked-phone';
import { nativeCalls } from './native-calls';
import type { CallServices } from './phone-line';
import type { RegistrationServices } from './registration';
import { loadTwilioVoice } from './voice-sdk';
import type { VoiceClient } from './voice-sdk-types';

let client: VoiceClient | undefined;

/** What `PhoneLine` needs for calls: the calling SDK, access tokens and permissions. */
export const callServices: CallServices & RegistrationServices = {
  client: () => (client ??= loadTwilioVoice()?.createClient()) ?? null,
  fetchToken: async (identity) => {
    try {
      const { data } = await api.post('admin/twilio/token', { identity, platform: 'android' });
      return data?.token ?? data?.data?.token ?? null;
    } catch {
      return null;
    }
  },
  askForMicrophone: askToTalk,
  tellMicrophoneNeeded: () =>
    showAlert('Microphone access', 'Corvane needs your microphone for voice calls.'),
  prepareToRing: async () => {
    // Ask for the microphone now: without the permission, the calls' library ignores incoming calls, and the
    // phone doesn't ring.
    if (await askToTalk()) await askToShowWhenLocked();
  },
  reportRegistration: (personId, status, error) =>
    void reportVoipRegistration(personId, status, error),
};

/**
 * Requests the microphone permission, then the one for Bluetooth headsets. Both go through Expo
 * modules, which queue permission requests; otherwise one request would swallow the other's result.
 */
async function askToTalk(): Promise<boolean> {
  // Nothing to request in a browser: it asks by itself when a page opens the microphone.
  if (Platform.OS === 'web') return true;
  const granted = await askForMicrophone();
  // Request the Bluetooth permission: since Android 12, a call needs it to use a wireless headset.
  if (granted) await nativeCalls()?.askForHeadsets();
  return granted;
}
