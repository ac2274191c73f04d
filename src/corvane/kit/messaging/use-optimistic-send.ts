import { useId } from 'react';

import { errorMessage } from '@/core/api/errors';
import { repeatJob, type Job } from '@/core/jobs/jobs';
import { useJobs } from '@/corvane/kit/data/use-jobs';

import {
  isReconcilable,
  resolveSendFailure,
  resolveSendSuccess,
  type MapError,
  type MapSuccess,
  type PendingSend,
} from './pending-send';

export type SendOptions<Result> = {
  mapError?: MapError;
  mapSuccess?: MapSuccess<Result>;
  /** The key of the thread. With it, pending messages are shown again when the user returns. */
  place?: string;
  /** Names the thread in the alert shown if a send fails while the user is on another screen. */
  title?: string;
};

/**
 * The alert for a failed send, shown even while the thread is open. The server's error message
 * takes precedence over `words`.
 */
export type AlertWords = { title: string; words?: string };

/** The request that a retry sends, keyed by message. It replaces that of the first attempt. */
const newer = new WeakMap<object, () => Promise<unknown>>();

/**
 * The number of messages sent so far, keyed by thread. The next message's temporary id is made from
 * it. It is counted per thread, not per screen: otherwise a new message would replace a failed one
 * with the same id.
 */
const sends = new Map<string, number>();

/**
 * Shows messages as soon as they are sent; sending continues if the user leaves the screen. The
 * caller builds the message and supplies the request. A failed message can be retried in place, and
 * a delivered one is removed once the caller finds the server's copy.
 */
export function useOptimisticSend<Message extends object, Result = unknown>(
  options: SendOptions<Result> = {},
) {
  type Entry = PendingSend<Message>;
  const { mapError, title = 'Your message' } = options;
  const own = useId();
  const place = `messages ${options.place ?? own}`;
  const messages = useJobs<Message>(place, title);
  const { jobs } = messages;
  const entryOf = (job: Job<Message>) => pendingSend(job, options);

  return {
    optimistic: jobs.map(entryOf),
    send: (
      build: (tmpId: string) => Message,
      run: () => Promise<Result>,
      { title: notSent, words }: Partial<AlertWords> = {},
    ) => {
      const count = sends.get(place) ?? 0;
      sends.set(place, count + 1);
      const tmpId = `tmp_${count}`;
      const act = ({ content }: Job<Message>) => (newer.get(content) ?? run)();
      void messages.run(tmpId, act, notSent ?? 'Message not sent', {
        content: build(tmpId),
        stays: true,
        turn: `${place} ${tmpId}`,
        inline: !notSent,
        whyNot: (failure) =>
          words ? errorMessage(failure, words) : resolveSendFailure(failure, mapError).error,
      });
    },
    retry: (tmpId: string, run: () => Promise<Result>) => {
      const job = jobs.find(({ name }) => name === tmpId);
      if (!job) return void run();
      newer.set(job.content, run);
      void repeatJob(job.id);
    },
    reconcile: (arrived: (entry: Entry) => boolean) =>
      jobs
        .filter((job) => isReconcilable(entryOf(job)) && arrived(entryOf(job)))
        .forEach(messages.forget),
    /**
     * Removes delivered messages whose server copy `match` finds. `match` returns the copy's id. It
     * must skip the ids in `claimed`, which are copies of other messages.
     */
    reconcileMatched: (
      match: (entry: Entry, claimed: ReadonlySet<string>) => string | null | undefined,
    ) => {
      const claimed = new Set<string>();
      for (const job of jobs) {
        const entry = entryOf(job);
        const copy = isReconcilable(entry) ? match(entry, claimed) : null;
        if (copy == null) continue;
        claimed.add(copy);
        messages.forget(job);
      }
    },
    /** Discards an unsent message. */
    drop: (tmpId: string) => jobs.filter(({ name }) => name === tmpId).forEach(messages.forget),
  };
}

function pendingSend<Message, Result>(
  { name, content, begun, status, result, failure }: Job<Message>,
  { mapError, mapSuccess }: SendOptions<Result>,
): PendingSend<Message> {
  const entry = { tmpId: name, message: content, sentAt: begun };
  if (status === 'running') return { ...entry, status: 'sending' };
  return status === 'failed'
    ? { ...entry, status, ...resolveSendFailure(failure, mapError) }
    : { ...entry, ...resolveSendSuccess(result as Result, mapSuccess) };
}
