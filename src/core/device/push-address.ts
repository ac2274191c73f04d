import { build } from '@/core/build';

import { loadPush } from './push-library';
import { randomId } from './random-id';
import { secureStore } from './secure-store';

/** Under its own id the phone would get the same address for each person. This names the id to use instead. */
const ADDRESS_ID = 'push_address_id';
/** Under this it notes that it still has the address of who has signed out. */
const LEFT_ADDRESS = 'push_address_left';
const NEXT_TRY_MS = 30_000;

export const projectId = build.pushProjectId ?? null;

export async function deviceToken(): Promise<string> {
  await freeAddress();
  const { getExpoPushTokenAsync, setAutoServerRegistrationEnabledAsync } = await loadPush();
  const deviceId = (await secureStore.get(ADDRESS_ID)) ?? undefined;
  const address = await getExpoPushTokenAsync({ deviceId, projectId: projectId ?? undefined });
  // The library would keep it up to date under the phone's own id. Each start asks for it anyway.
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

/** Once at a time: begun again, it would take the next address along. */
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
