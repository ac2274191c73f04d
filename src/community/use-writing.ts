import { useEffect, useEffectEvent } from 'react';

import { randomId } from '@/core/device/random-id';
import { repeatJob, type Job } from '@/core/jobs/jobs';
import { useDraft } from '@/core/session/use-draft';
import { useJobs } from '@/core/ui/use-jobs';

import { linesOfSent, sendOnce, settle, type Lines, type Words } from './send-once';

const NOTHING: Words = { text: '' };

/**
 * The draft and pending sends of a composer. Sending clears the field for the next text; a failed
 * send returns to the field as soon as that is empty. `listed` are the comments or messages loaded
 * from the server.
 */
export function useWriting<Row extends { id: number }, Page>(
  lines: Lines<Row, Page>,
  listed: Row[] | undefined,
) {
  // The draft's key omits the user id in the middle of the query key: the id may still be unknown
  // when the user starts typing.
  const place = `${lines.key[0]} ${lines.key.at(-1)}`;
  const { draft, setDraft, take } = useDraft(place, NOTHING);
  const { jobs, run, forget } = useJobs<Words>(place, lines.title);

  // Look for the sends in the loaded list. One may be there before its response arrives, or
  // although the response was lost.
  const found = linesOfSent(lines, jobs, listed);
  const failed = jobs.filter(({ status }) => status === 'failed');
  const arrived = failed.find(({ id }) => found.has(id));
  const settleIt = useEffectEvent((job: Job) => {
    settle(lines.key, job.id, found.get(job.id)!);
    forget(job);
  });
  useEffect(() => {
    if (arrived) settleIt(arrived);
  }, [arrived]);

  const isFree = !draft.text && !draft.photo;
  const back = isFree ? failed.find(({ id }) => !found.has(id)) : undefined;
  return {
    words: back?.content ?? draft,
    hasFailed: !!back,
    /** The sends that aren't listed yet, oldest first. */
    underWay: jobs.filter((job) => job !== back && !found.has(job.id)),
    write: (change: Partial<Words>) => {
      if (back) forget(back);
      setDraft((now) => ({ ...(back?.content ?? now), ...change }));
    },
    send: () => {
      if (back) return void repeatJob(back.id);
      const content = take();
      if (!content.text.trim() && !content.photo) return;
      const send = async ({ id }: { id: string }) => (await sendOnce(lines, id, content))?.id;
      void run(randomId(), send, 'No se pudo enviar', {
        content,
        // Photos are queued separately, so that a text doesn't wait for earlier photos to upload.
        turn: content.photo && `photos of ${place}`,
        whyNot: () => 'Lo que escribiste sigue ahí para que lo intentes de nuevo.',
        inline: true,
      });
    },
  };
}
