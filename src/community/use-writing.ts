import { useEffect, useEffectEvent } from 'react';

import type { PickedFile } from '@/core/device/files';
import { randomId } from '@/core/device/random-id';
import { repeatJob } from '@/core/jobs/jobs';
import { useDraft } from '@/core/session/use-draft';
import { useJobs } from '@/core/ui/use-jobs';

import { findSent, sendOnce, type Lines } from './send-once';

export type Words = { text: string; photo?: PickedFile };

const NOTHING: Words = { text: '' };

type Place<Row extends { id: number }, Page> = {
  /** Such as `comments of 12`. */
  place: string;
  /** What people know it by. */
  title: string;
  lines: Lines<Words, Row, Page>;
  /** Those that are there by now, as far as they were read. */
  listed: Row[] | undefined;
};

/**
 * What somebody writes to others. On its way it stands among the lines, and the field is free for the
 * next; what failed comes back to the field as soon as that is free.
 */
export function useWriting<Row extends { id: number }, Page>(writing: Place<Row, Page>) {
  const { place, title, lines, listed } = writing;
  const { draft, setDraft, take } = useDraft(place, NOTHING);
  const { jobs, run, forget } = useJobs<Words>(place, title);

  // It was there all the same.
  const arrived = jobs.find(
    ({ id, status, content }) => status === 'failed' && findSent(lines, id, content, listed),
  );
  const forgetIt = useEffectEvent(forget);
  useEffect(() => {
    if (arrived) forgetIt(arrived);
  }, [arrived]);

  const isFree = !draft.text && !draft.photo;
  const back = isFree ? jobs.find((job) => job.status === 'failed' && job !== arrived) : undefined;
  const words = back?.content ?? draft;
  return {
    words,
    failure: back?.failure,
    /** What isn't listed yet, the oldest first. */
    underWay: jobs.filter(
      (job) => job !== back && job !== arrived && !listed?.some(({ id }) => id === job.result),
    ),
    write: (change: Partial<Words>) => {
      if (back) forget(back);
      setDraft((now) => ({ ...(back?.content ?? now), ...change }));
    },
    send: () => {
      if (back) return void repeatJob(back.id);
      const content = take();
      if (!content.text.trim() && !content.photo) return;
      const send = async ({ id }: { id: string }) => (await sendOnce(lines, id, content))?.id;
      // A text doesn't wait for the photos before it.
      const turn = content.photo && `photos of ${place}`;
      void run(randomId(), send, 'No se pudo enviar', {
        content,
        turn,
        whyNot: 'Lo que escribiste sigue ahí para que lo intentes de nuevo.',
        inline: true,
      });
    },
  };
}
