import { nativeCalls } from './native-calls';
import { personIdFromIdentity } from './phone-line';
import type { VoiceClient, VoiceInvite } from './voice-sdk-types';

export type RegistrationServices = {
  client: () => VoiceClient | null;
  fetchToken: (identity: string) => Promise<string | null>;
  /** Asks for the permissions that the phone needs to ring. */
  prepareToRing: () => Promise<unknown>;
  reportRegistration: (
    personId: string | null,
    status: 'unsupported' | 'failed',
    error?: unknown,
  ) => void;
};

/** Interval at which the phone registers again, in ms. Access tokens expire after an hour. */
const REGISTER_AGAIN_MS = 3_000_000;

const ignore = () => undefined;

/**
 * Registers this phone for a user's incoming calls, and passes them to `hear` until the returned
 * function is called.
 */
export function registerForIncoming(
  services: RegistrationServices,
  identity: string,
  hear: (invite: VoiceInvite) => void,
): () => void {
  const client = services.client();
  if (!client) return ignore;
  const personId = personIdFromIdentity(identity);
  let over = false;
  let asked = false;

  const register = async () => {
    try {
      const token = await services.fetchToken(identity);
      if (over || !token) return;
      await client.register(token);
      if (over) return;
      services.reportRegistration(personId, 'unsupported');
      if (!asked) void services.prepareToRing().catch(ignore);
      asked = true;
    } catch (error) {
      if (!over) services.reportRegistration(personId, 'failed', error);
    }
  };

  nativeCalls()?.setIdentity(identity);
  // Subscribe before registering: a call that started the app is already waiting.
  const stopHearing = client.onInvite(hear);
  void register();
  const again = setInterval(() => void register(), REGISTER_AGAIN_MS);
  return () => {
    over = true;
    clearInterval(again);
    stopHearing();
  };
}

/** Unregisters this phone from incoming calls. Needs the session of the registered user. */
export async function unregister({
  client,
  fetchToken,
}: Pick<RegistrationServices, 'client' | 'fetchToken'>): Promise<void> {
  const identity = nativeCalls()?.getIdentity();
  if (!identity) return;
  // Clear the identity first: the phone then ignores the user's calls even if unregistering fails.
  nativeCalls()?.setIdentity('');
  const token = await fetchToken(identity);
  if (token) await client()?.unregister(token).catch(ignore);
}
