import { nativeCalls } from './native-calls';
import { personIdFromIdentity } from './phone-line';
import type { VoiceClient, VoiceInvite } from './voice-sdk-types';

export type RegistrationServices = {
  client: () => VoiceClient | null;
  fetchToken: (identity: string) => Promise<string | null>;
  /** Asks for all that the phone wants to be asked for before it rings. */
  prepareToRing: () => Promise<unknown>;
  reportRegistration: (
    personId: string | null,
    status: 'unsupported' | 'failed',
    error?: unknown,
  ) => void;
};

/** Access tokens last an hour; the phone registers again before that. */
const REGISTER_AGAIN_MS = 3_000_000;

const ignore = () => undefined;

/** Has this phone ring for a person's calls, and hears of them until the returned function is called. */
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
  // Before anything else: the app may have been started for a call.
  const stopHearing = client.onInvite(hear);
  void register();
  const again = setInterval(() => void register(), REGISTER_AGAIN_MS);
  return () => {
    over = true;
    clearInterval(again);
    stopHearing();
  };
}

/** Has no more calls ring here for whoever this phone rang for. That takes their session. */
export async function unregister({
  client,
  fetchToken,
}: Pick<RegistrationServices, 'client' | 'fetchToken'>): Promise<void> {
  const identity = nativeCalls()?.getIdentity();
  if (!identity) return;
  // Should the service not hear of it, the phone lets its calls pass by.
  nativeCalls()?.setIdentity('');
  const token = await fetchToken(identity);
  if (token) await client()?.unregister(token).catch(ignore);
}
