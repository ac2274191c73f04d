import { inThisSpace } from '@/core/spaces/active-workstation';

import { api } from './client';
import { httpStatus, mayBeDone } from './errors';
import { tellNews } from './news';

/**
 * Sends an action on a record. If the response is lost or a 5xx, fetches `recordPath` and lets
 * `isDone` decide from that body whether the action took effect. If it didn't, the original error
 * is thrown.
 */
export async function carryOut(
  recordPath: string,
  send: () => Promise<unknown>,
  isDone: (now: unknown, failure: unknown) => boolean,
): Promise<void> {
  const look = inThisSpace(() => api.get(recordPath));
  try {
    await send();
  } catch (failure) {
    if (!mayBeDone(failure)) throw failure;
    const done = look().then(({ data }) => isDone(data, failure));
    if (!(await done.catch(() => false))) throw failure;
  }
}

/**
 * Deletes a record. A 404 counts as success, so the request is safe to retry once after a lost
 * response.
 */
export const deleteRecord = (recordPath: string): Promise<void> =>
  sendAgain(() => api.delete(recordPath).then(() => {}, unlessGone));

/**
 * For idempotent requests, such as marking as read: retries once if the response is lost or a 5xx.
 */
export function sendAgain<Result>(send: () => Promise<Result>): Promise<Result> {
  const again = inThisSpace(send);
  return send().catch((failure) => {
    if (!mayBeDone(failure)) throw failure;
    return again();
  });
}

function unlessGone(failure: unknown): void {
  if (httpStatus(failure) !== 404) throw failure;
  // A 404 means that another user has deleted the record, so the cached data is stale.
  tellNews(true);
}
