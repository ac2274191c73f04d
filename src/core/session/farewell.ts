import { Image } from 'expo-image';

import { clearLastPerson } from '@/core/api/storage';
import { forgetPicked } from '@/core/device/cache-files';
import { dialogsClosed } from '@/core/device/dialogs';
import { push } from '@/core/device/push';
import { inTime } from '@/core/in-time';
import { allEnded, underWay } from '@/core/jobs/under-way';

/** How long a sign-out waits for pending requests, in ms. */
const LAST_WAIT = 20_000;
/** Timeout for each clean-up step of a sign-out, such as the logout request, in ms. */
export const FAREWELL_MS = 4_000;

const endings = new Set<() => Promise<unknown>>();
const aftermaths = new Set<() => void>();

/** Registers a callback for after the session has ended, by sign-out or by expiry. */
export const afterSession = (end: () => void): void => void aftermaths.add(end);
export const sessionEnded = (): void => aftermaths.forEach((end) => end());

/** Registers a sign-out step that needs the session still valid, such as hanging up a call. */
export const beforeSignOut = (end: () => Promise<unknown>): void => void endings.add(end);

const unsaved = new Set<() => Promise<unknown>>();

/** Registers an autosave to flush before a sign-out. */
export const saveBeforeSignOut = (save: () => Promise<unknown>): void => void unsaved.add(save);

/**
 * Flushes autosaves, then waits for pending requests and their alerts. Resolves to whether a dialog
 * was shown.
 */
export async function finishAll(): Promise<boolean> {
  for (const save of unsaved) underWay(save()).catch(() => undefined);
  let told = false;
  while ((await allEnded(LAST_WAIT)) && (await dialogsClosed())) told = true;
  return told;
}

/** Runs the `beforeSignOut` steps, and stops waiting for them after a timeout. */
export async function endAll(): Promise<void> {
  await inTime(FAREWELL_MS, Promise.allSettled([...endings].map((end) => end())), undefined);
}

/**
 * Clears the picked files, image caches and notifications that an expired session keeps for its
 * user.
 */
export async function forgetTraces(): Promise<void> {
  await Promise.allSettled([
    forgetPicked(),
    Image.clearMemoryCache(),
    Image.clearDiskCache(),
    push?.clear(),
  ]);
  await clearLastPerson();
}
