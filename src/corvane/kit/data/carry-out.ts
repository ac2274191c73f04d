import { api } from '@/core/api/client';
import { httpStatus, isUnanswered } from '@/core/api/errors';

/**
 * Does something to a record. When the answer gets lost, the record tells whether it was done: `isDone`
 * takes what its own path answers, and null where it is gone.
 */
export async function carryOut(
  recordPath: string,
  send: () => Promise<unknown>,
  isDone: (now: unknown) => boolean,
): Promise<void> {
  try {
    await send();
  } catch (failure) {
    if (!isUnanswered(failure) || !(await isDoneByNow(recordPath, isDone))) throw failure;
  }
}

/** Whoever deletes what a colleague has deleted has what they wanted. */
export const deleteRecord = (recordPath: string): Promise<void> =>
  carryOut(
    recordPath,
    () => api.delete(recordPath).catch(unlessGone),
    (now) => now === null,
  );

const isDoneByNow = (recordPath: string, isDone: (now: unknown) => boolean): Promise<boolean> =>
  api
    .get(recordPath)
    .then(({ data }) => data as unknown, unlessGone)
    .then(isDone)
    .catch(() => false);

function unlessGone(failure: unknown): null {
  if (httpStatus(failure) === 404) return null;
  throw failure;
}
