import { useEffect, useEffectEvent } from 'react';

import type { askToConfirm } from '@/core/device/dialogs';
import { useJobs as useAnyJobs, type Doing } from '@/core/jobs/use-jobs';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';

import { failureWords } from './failure-words';

const WORDS = { notNow: 'Not now', tryAgain: 'Try again', open: 'Open' };

type Options<Content> = Omit<Doing<Content>, 'ask' | 'failed' | 'whyNot'> & {
  whyNot?: string | ((failure: unknown) => string);
  ask?: Question;
};

export type Question = Omit<Parameters<typeof askToConfirm>[0], 'cancel'> & { cancel?: string };

/**
 * The firm's `useJobs`: runs actions on one subject, such as a work order. They go on if the user
 * leaves the screen. `title` names the subject in the failure alert.
 *
 *     const { busy, run } = useJobs(`work order ${id}`, `Work order #${id}`);
 *     run('take', () => takeWorkOrder(id), 'Could not take it');
 *
 * `failed`, the last failed job, is kept until it is retried, or for `failureShows` ms.
 */
export function useJobs<Content = unknown>(place: string, title: string, failureShows?: number) {
  const space = useActiveWorkstation();
  const { run: start, ...jobs } = useAnyJobs<Content>({
    place: `${place} in ${space}`,
    title,
    words: WORDS,
  });

  const { failed, forget } = jobs;
  const forgetIt = useEffectEvent(forget);
  useEffect(() => {
    if (!failed || !failureShows) return;
    const timer = setTimeout(() => forgetIt(failed), failureShows);
    return () => clearTimeout(timer);
  }, [failed, failureShows]);

  return {
    ...jobs,
    run: (
      name: string,
      act: Parameters<typeof start>[1],
      notDone: string,
      { ask, whyNot = 'Please try again.', ...how }: Options<Content> = {},
    ) =>
      start(name, act, {
        ...how,
        ask: ask && { cancel: 'Cancel', ...ask },
        failed: notDone,
        whyNot: (failure) =>
          whyNot instanceof Function ? whyNot(failure) : failureWords(failure, whyNot),
      }),
  };
}
