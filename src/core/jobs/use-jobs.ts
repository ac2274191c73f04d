import { useEffect, useMemo, useSyncExternalStore } from 'react';

import { httpStatus } from '@/core/api/errors';
import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { useInFront } from '@/core/navigation/use-in-front';
import { inSpace } from '@/core/spaces/active-workstation';

import { forgetJob, jobsAt, listenToJobs, lookAtJobs, onceRead, startJob, type Job } from './jobs';

type JobPlace = {
  /** What it is about, such as `work order 12`. */
  place: string;
  /** What people know it by, for who is elsewhere when something fails: "Work order #12". */
  title: string;
  words: { notNow: string; tryAgain: string; open: string };
};

export type Doing<Content> = {
  /** Asks before it is done, and only once, however often that is tapped. */
  ask?: Parameters<typeof askToConfirm>[0];
  /** The title of the message when it fails, and why, in words. */
  failed: string;
  whyNot: (failure: unknown) => string;
  /**
   * Its screen says by itself that it failed, by `failed` of the hook. Or does what this does, which may
   * return true for the same.
   */
  inline?: boolean | ((failure: unknown) => boolean | void);
  /** Names what it is about, where a place holds many things: a card of a board. */
  about?: string;
  /** Leads to where it can be put right, where trying again is of no use. */
  open?: (failure: unknown) => void;
  content?: Content;
  stays?: boolean;
  turn?: string;
};

/**
 * What is under way at one place, and how it ended, whoever started it and whichever screen they are on by
 * now. Each half of the app has a hook of its own around this one, with its words.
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
    /** What is under way, by its name. */
    running: running?.name ?? null,
    /** What is to be seen of that. */
    content: running?.content,
    /** What failed last. It is over when the same is tried again, or with `forget`. */
    failed: failed ?? null,
    forget: (job: Job) => forgetJob(place, job.id),
    /**
     * Does something that nobody has to stay for. Tapped twice, it is done once; anything else waits its
     * turn. Resolves to whether it was done, once the screen shows it.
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
      // Who tries again has been asked.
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
          // Without a connection it fails at once, and who is on their way out hasn't read it.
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
