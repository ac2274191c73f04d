import type { VoiceSdk } from './voice-sdk-types';

/**
 * A browser has no calling SDK, so calling is unavailable there. A page that brings one along hands
 * it in under this name before the app starts.
 */
const handedIn = (): VoiceSdk | undefined =>
  (globalThis as { velmoraVoiceSdk?: VoiceSdk }).velmoraVoiceSdk;

export const isTwilioVoiceAvailable = (): boolean => !!handedIn();
export const loadTwilioVoice = (): VoiceSdk | null => handedIn() ?? null;
