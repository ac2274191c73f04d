import type { VoiceSdk } from './voice-sdk-types';

/**
 * Browsers have no calling SDK, so calls aren't available there. A page, such as a test, can
 * provide an SDK by setting this global before the app starts.
 */
const handedIn = (): VoiceSdk | undefined =>
  (globalThis as { velmoraVoiceSdk?: VoiceSdk }).velmoraVoiceSdk;

export const isTwilioVoiceAvailable = (): boolean => !!handedIn();
export const loadTwilioVoice = (): VoiceSdk | null => handedIn() ?? null;
