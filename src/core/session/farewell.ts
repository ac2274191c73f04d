import { Image } from 'expo-image';

import { clearLastPerson } from '@/core/api/storage';
import { forgetPicked } from '@/core/device/cache-files';
import { dialogsClosed } from '@/core/device/dialogs';
import { push } from '@/core/device/push';
import { inTime } from '@/core/in-time';
import { allEnded, underWay } from '@/core/jobs/jobs';

/** Longer than that nobody waits for what is still on its way. */
const LAST_WAIT = 20_000;
/** Nor, after that, on a bad line, for the server to hear that they left. */
export const FAREWELL_MS = 4_000;

const endings = new Set<() => Promise<unknown>>();
const aftermaths = new Set<() => void>();

/** For what may not go on without its session, however that ended. */
export const afterSession = (end: () => void): void => void aftermaths.add(end);
export const sessionEnded = (): void => aftermaths.forEach((end) => end());

/** For what has to end while the session is still good, such as a call. */
export const beforeSignOut = (end: () => Promise<unknown>): void => void endings.add(end);

const unsaved = new Set<() => Promise<unknown>>();

/** For what is saved by itself a moment after it was typed. */
export const saveBeforeSignOut = (save: () => Promise<unknown>): void => void unsaved.add(save);

/** Lets everything end that is under way. Resolves to whether the person heard of something that failed. */
export async function finishAll(): Promise<boolean> {
  for (const save of unsaved) underWay(save()).catch(() => undefined);
  let told = false;
  while ((await allEnded(LAST_WAIT)) && (await dialogsClosed())) told = true;
  return told;
}

/** Ends what needs the session to end, as far as the line allows. */
export async function endAll(): Promise<void> {
  await inTime(FAREWELL_MS, Promise.allSettled([...endings].map((end) => end())), undefined);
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
