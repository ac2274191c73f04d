import { build } from '@/core/build';

import { loadPush } from './push-library';
import { randomId } from './random-id';
import { secureStore } from './secure-store';

/**
 * Storage key of a random device id. With the phone's own id, every user would get the same push
 * token.
 */
const ADDRESS_ID = 'push_address_id';
/** Storage key of a flag: the signed-out user's push token is still to be unregistered. */
const LEFT_ADDRESS = 'push_address_left';
const NEXT_TRY_MS = 30_000;

export const projectId = build.pushProjectId ?? null;

export async function deviceToken(): Promise<string> {
  await freeAddress();
  const { getExpoPushTokenAsync, setAutoServerRegistrationEnabledAsync } = await loadPush();
  const deviceId = (await secureStore.get(ADDRESS_ID)) ?? undefined;
  const address = await getExpoPushTokenAsync({ deviceId, projectId: projectId ?? undefined });
  // The library would re-register under the phone's own id. The app fetches the token on each start
  // anyway.
  await setAutoServerRegistrationEnabledAsync(false);
  return String(address.data);
}

export async function giveUpAddress(): Promise<void> {
  await secureStore.set(LEFT_ADDRESS, 'yes');
  await giveUp().catch(() => undefined);
}

export async function freeAddress(): Promise<void> {
  if ((await secureStore.get(LEFT_ADDRESS)) !== null) await giveUp();
}

let givingUp: Promise<void> | undefined;
let nextTry: ReturnType<typeof setTimeout> | undefined;

/**
 * Unregisters the push token, retrying on failure. Calls share one run: a second could unregister
 * the next token.
 */
function giveUp(): Promise<void> {
  const end = async () => {
    clearTimeout(nextTry);
    try {
      await (await loadPush()).unregisterForNotificationsAsync();
      await secureStore.set(ADDRESS_ID, randomId());
      await secureStore.delete(LEFT_ADDRESS);
    } catch (failure) {
      nextTry = setTimeout(() => void freeAddress().catch(() => undefined), NEXT_TRY_MS);
      throw failure;
    } finally {
      givingUp = undefined;
    }
  };
  givingUp ??= end();
  return givingUp;
}
