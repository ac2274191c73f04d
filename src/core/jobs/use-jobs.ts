import { useEffect, useMemo, useSyncExternalStore } from 'react';

import { httpStatus } from '@/core/api/errors';
import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { useInFront } from '@/core/navigation/use-in-front';
import { inSpace } from '@/core/spaces/active-workstation';

import { forgetJob, jobsAt, listenToJobs, lookAtJobs, startJob, type Job } from './jobs';
import { onceRead } from './under-way';

type JobPlace = {
  /** The key of the jobs' subject, such as `work order 12`. */
  place: string;
  /**
   * Names the subject in the failure alert for a user who has left the screen: "Work order #12".
   */
  title: string;
  words: { notNow: string; tryAgain: string; open: string };
};

export type Doing<Content> = {
  /** A confirmation to show before the action. A double tap shows it once. */
  ask?: Parameters<typeof askToConfirm>[0];
  /** The title of the failure alert. `whyNot` gives its text. */
  failed: string;
  whyNot: (failure: unknown) => string;
  /**
   * Set if the screen shows the error itself, from the hook's `failed`, instead of an alert. A
   * function is called with the error, and returns true if the screen shows it.
   */
  inline?: boolean | ((failure: unknown) => boolean | void);
  /** Replaces `title` in the alert, for a place with many items, such as the cards of a board. */
  about?: string;
  /**
   * Opens the screen where the user can fix the problem. The alert offers this instead of a retry.
   */
  open?: (failure: unknown) => void;
  content?: Content;
  stays?: boolean;
  turn?: string;
};

/**
 * The running and failed jobs of one place, whichever screen started them.
 *
 * Screens import a wrapper that adds their texts: `useJobs` of `core/ui/use-jobs` in the community
 * and the workshop, `useJobs` of `corvane/kit/data/use-jobs` in the firm's half.
 */
export function useJobs<Content = unknown>({ place, title, words }: JobPlace) {
  const subscribe = useMemo(() => (listener: () => void) => listenToJobs(place, listener), [place]);
  const jobs: Job<Content>[] = useSyncExternalStore(subscribe, () => jobsAt(place));
  const inFront = useInFront();
  useEffect(() => (inFront ? lookAtJobs(place) : undefined), [inFront, place]);

  const running = jobs.find(({ status }) => status === 'running');
  const failed = jobs.findLast(({ status }) => status === 'failed');
  return {
    jobs,
    busy: !!running,
    /** The name of the running job. */
    running: running?.name ?? null,
    /** The `content` of the running job. */
    content: running?.content,
    /** The last failed job, until a job of the same name runs or it is passed to `forget`. */
    failed: failed ?? null,
    forget: (job: Job) => forgetJob(place, job.id),
    /**
     * Starts a job that goes on if the user leaves. A double tap runs it once; jobs of other names
     * are queued. Resolves to true after it succeeded and the screen has refetched.
     */
    run: async (
      name: string,
      act: (job: Job<Content>) => Promise<unknown>,
      {
        ask,
        failed: notDone,
        whyNot,
        inline,
        about = title,
        open,
        content,
        ...how
      }: Doing<Content>,
    ): Promise<boolean> => {
      // A retry doesn't ask for confirmation again.
      let isSure = !ask;
      const isDone = await startJob<Content>(place, {
        ...how,
        name,
        act: async (job) => {
          isSure = isSure || (await askToConfirm(ask!));
          return isSure ? inSpace(job.space, () => act(job)) : undefined;
        },
        content: content as Content,
        whyNot,
        tell: (failure, isSeen, again) => {
          const why = whyNot(failure);
          const tellWhoLeft = () =>
            showAlert(notDone, `${about}\n\n${why}`, [
              { text: words.notNow, style: 'cancel' },
              open
                ? { text: words.open, onPress: () => open(failure) }
                : { text: words.tryAgain, onPress: again },
            ]);
          if (!isSeen()) return tellWhoLeft();
          if (!inline) return showAlert(notDone, why);
          const isOnScreen = inline instanceof Function ? inline(failure) : true;
          // Offline, a request fails at once: a user who is just leaving misses the inline error
          // and needs an alert.
          const isNews = isOnScreen && httpStatus(failure) !== 401;
          if (!isNews) return undefined;
          const isOpen = () => jobsAt(place).some((job) => job.failure === failure);
          return onceRead(() => isSeen() || !isOpen() || tellWhoLeft());
        },
      });
      return isDone && isSure;
    },
  };
}
