import { inThisSpace } from '@/core/spaces/active-workstation';

import { api } from './client';
import { httpStatus, mayBeDone } from './errors';
import { tellNews } from './news';

/**
 * Does something to a record. When the server doesn't confirm it, the record tells whether it was done:
 * `isDone` takes what its own path answers. Where it wasn't, the failure is the first one, in its words.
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
 * Deletes what a path names. Whoever deletes what is gone already has what they wanted: so it is asked
 * for again when nobody knows what became of the first try.
 */
export const deleteRecord = (recordPath: string): Promise<void> =>
  sendAgain(() => api.delete(recordPath).then(() => {}, unlessGone));

/**
 * For what leaves the same when it is done twice, such as to mark something as read: it is sent again when
 * nobody knows what became of the first try.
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
  // Somebody else did it: what is on screen is older.
  tellNews(true);
}
