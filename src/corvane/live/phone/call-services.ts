import { requireOptionalNativeModule } from 'expo';
import { Platform } from 'react-native';

import { api } from '@/core/api/client';
import { askForMicrophone } from '@/corvane/kit/messaging/voice/ask-for-microphone';
import { reportVoipRegistration } from '@/corvane/live/push/business-push';

import type { CallServices } from './phone-line';
import { loadTwilioVoice } from './voice-sdk';

/** Our own native part of calls, under `modules/calls`. */
const calls = requireOptionalNativeModule<{ askForHeadsets: () => Promise<void> }>('VelmoraCalls');

/** What a call needs of the phone and the server. */
export const callServices: CallServices = {
  loadSdk: loadTwilioVoice,
  fetchToken: async (identity) => {
    try {
      const { data } = await api.post('admin/twilio/token', { identity, platform: 'android' });
      return data?.token ?? data?.data?.token ?? null;
    } catch {
      return null;
    }
  },
  askForMicrophone: askToTalk,
  reportRegistration: (personId, status, error) =>
    void reportVoipRegistration(personId, status, error),
};

/**
 * The microphone, and the headsets that Android has a question of its own for. Expo's modules put such
 * questions one after the other; asked in any other way, one would swallow the answer to another.
 */
async function askToTalk(): Promise<void> {
  // A browser asks by itself, as soon as the microphone opens.
  if (Platform.OS === 'web') return;
  await askForMicrophone();
  await calls?.askForHeadsets();
}
