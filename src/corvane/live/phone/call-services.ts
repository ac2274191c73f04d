import { Platform } from 'react-native';

import { api } from '@/core/api/client';
import { showAlert } from '@/core/device/dialogs';
import { askForMicrophone } from '@/corvane/kit/messaging/voice/ask-for-microphone';
import { reportVoipRegistration } from '@/corvane/live/push/business-push';

import { askForHeadsets } from './native-calls';
import type { CallServices } from './phone-line';
import { loadTwilioVoice } from './voice-sdk';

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
  tellMicrophoneNeeded: () =>
    showAlert('Microphone access', 'Corvane needs your microphone for voice calls.'),
  reportRegistration: (personId, status, error) =>
    void reportVoipRegistration(personId, status, error),
};

/**
 * The microphone, and the headsets that Android has a question of its own for. Expo's modules put such
 * questions one after the other; asked in any other way, one would swallow the answer to another.
 */
async function askToTalk(): Promise<boolean> {
  // A browser asks by itself, as soon as the microphone opens.
  if (Platform.OS === 'web') return true;
  const granted = await askForMicrophone();
  if (granted) await askForHeadsets();
  return granted;
}
