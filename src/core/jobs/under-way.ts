import { inTime } from '@/core/in-time';

const all = new Set<Promise<unknown>>();

/** Registers a pending request, such as a form's save, so that a sign-out waits for it. */
export function underWay<Result>(sending: Promise<Result>): Promise<Result> {
  const ended = sending.catch(() => undefined);
  all.add(ended);
  void ended.then(() => all.delete(ended));
  return sending;
}

/** How long a user needs to notice an inline error, in ms. */
const TIME_TO_READ = 1000;

/**
 * Calls `tellWhoLeft` shortly after an inline error appeared, so that it can alert a user who left
 * without reading the error. A sign-out waits for the call.
 */
export const onceRead = (tellWhoLeft: () => unknown): void =>
  void underWay(new Promise((resolve) => setTimeout(resolve, TIME_TO_READ)).then(tellWhoLeft));

/** Resolves to true once no request is pending, or to false after `limit` ms. */
export function allEnded(limit: number): Promise<boolean> {
  const end = async () => {
    // A pending request may start another one before it ends, so check again.
    while (all.size) await Promise.all(all);
    return true;
  };
  return inTime(limit, end(), false);
}
