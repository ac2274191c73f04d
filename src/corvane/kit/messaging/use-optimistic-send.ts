import { useId, useRef } from 'react';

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
  /** The thread that they belong to: there they are again for who comes back. */
  place?: string;
  /** Names the thread to who is elsewhere when one fails. */
  title?: string;
};

/** For what is also told to who sees it, when it can't be sent. The server's own words go before these. */
export type AlertWords = { title: string; words?: string };

/** What sends a message again, where that isn't what sent it first. */
const newer = new WeakMap<object, () => Promise<unknown>>();

/**
 * Shows messages the moment they are sent, and for as long as that takes, whoever leaves meanwhile. The
 * caller makes the message and runs the request; a failed one can be sent again in its place, and one that
 * has arrived goes as soon as the caller finds the server's copy of it.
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
  const sends = useRef(0);
  const entryOf = (job: Job<Message>) => pendingSend(job, options);

  /** The names of an earlier visit may still be taken. */
  const nextId = (): string => {
    const tmpId = `tmp_${sends.current++}`;
    return jobs.some(({ name }) => name === tmpId) ? nextId() : tmpId;
  };

  return {
    optimistic: jobs.map(entryOf),
    send: (
      build: (tmpId: string) => Message,
      run: () => Promise<Result>,
      { title: notSent, words }: Partial<AlertWords> = {},
    ) => {
      const tmpId = nextId();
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
    /** `match` names the server's copy of a message, and never one that an earlier message has claimed. */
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
    /** Gives one up that wasn't sent. */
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
