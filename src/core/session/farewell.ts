import { Image } from 'expo-image';

import { clearLastPerson } from '@/core/api/storage';
import { forgetPicked } from '@/core/device/cache-files';
import { dialogsClosed } from '@/core/device/dialogs';
import { push } from '@/core/device/push';
import { allEnded, underWay } from '@/core/jobs/jobs';

/** Longer than that nobody waits for what is still on its way. */
const LAST_WAIT = 20_000;

const endings = new Set<() => Promise<unknown>>();
const aftermaths = new Set<() => void>();

/** For what may not go on without its session, however that ended. */
export const afterSession = (end: () => void): void => void aftermaths.add(end);
export const sessionEnded = (): void => aftermaths.forEach((end) => end());

/** For what has to end while the session is still good, such as a call, or a text that isn't saved yet. */
export const beforeSignOut = (end: () => Promise<unknown>): void => void endings.add(end);

/** Lets everything end that is under way, and the person hear of what failed. */
export async function finishAll(): Promise<void> {
  for (const end of endings) underWay(end()).catch(() => undefined);
  while (await allEnded(LAST_WAIT)) {
    if (!(await dialogsClosed())) return;
  }
}

/** Takes away what a session that ends by itself leaves on the phone for the same person. */
export async function forgetTraces(): Promise<void> {
  await Promise.allSettled([
    forgetPicked(),
    Image.clearMemoryCache(),
    Image.clearDiskCache(),
    push?.clear(),
  ]);
  await clearLastPerson();
}
