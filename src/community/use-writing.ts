import { useEffect, useEffectEvent } from 'react';

import { randomId } from '@/core/device/random-id';
import { repeatJob, type Job } from '@/core/jobs/jobs';
import { useDraft } from '@/core/session/use-draft';
import { useJobs } from '@/core/ui/use-jobs';

import { linesOfSent, sendOnce, settle, type Lines, type Words } from './send-once';

const NOTHING: Words = { text: '' };

/**
 * What somebody writes to others. On its way it stands among the lines that are `listed`, and the field is
 * free for the next; what failed comes back to the field as soon as that is free.
 */
export function useWriting<Row extends { id: number }, Page>(
  lines: Lines<Row, Page>,
  listed: Row[] | undefined,
) {
  // Without the member in between, whom the app may learn of later than they write.
  const place = `${lines.key[0]} ${lines.key.at(-1)}`;
  const { draft, setDraft, take } = useDraft(place, NOTHING);
  const { jobs, run, forget } = useJobs<Words>(place, lines.title);

  // They may be there before their answer comes, or although that got lost.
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
    /** What isn't listed yet, the oldest first. */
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
        // A text doesn't wait for the photos before it.
        turn: content.photo && `photos of ${place}`,
        whyNot: () => 'Lo que escribiste sigue ahí para que lo intentes de nuevo.',
        inline: true,
      });
    },
  };
}
