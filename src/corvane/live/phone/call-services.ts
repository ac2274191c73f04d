import { PermissionsAndroid, Platform } from 'react-native';

import { api } from '@/core/api/client';
import { reportVoipRegistration } from '@/corvane/live/push/business-push';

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
  askForMicrophone: ensureMicPermission,
  reportRegistration: (personId, status, error) =>
    void reportVoipRegistration(personId, status, error),
};

/** True when the microphone may be used. A question that can't be asked counts as a yes. */
async function ensureMicPermission(): Promise<boolean> {
  if (Platform.OS !== 'android') return true;
  try {
    const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.RECORD_AUDIO!, {
      title: 'Microphone access',
      message: 'Corvane needs your microphone for voice calls.',
      buttonPositive: 'OK',
    });
    return answer === PermissionsAndroid.RESULTS.GRANTED;
  } catch {
    return true;
  }
}
