import type { askToConfirm } from '@/core/device/dialogs';

import { useJobs } from './use-jobs';

type Question = Parameters<typeof askToConfirm>[0];

type Deletion = {
  question: Pick<Question, 'title' | 'message'> & Partial<Question>;
  /** `fields` go along, for the space in which it was asked. */
  send: (fields: { workstation_id: number | null }) => Promise<unknown>;
  /** What is said when it fails. */
  failed: [title: string, whyNot: string | ((failure: unknown) => string)];
};

/**
 * Asks before something is deleted or taken away, and only once, however often that is tapped. Resolves
 * to whether it is gone: whoever has left since then stays where they are.
 */
export function useDeletion(place: string, title: string) {
  const { busy, run } = useJobs(`deletion of ${place}`, title);
  const remove = ({ question, send, failed: [failed, whyNot] }: Deletion) =>
    run('delete', ({ space }) => send({ workstation_id: space }), failed, {
      whyNot,
      ask: { action: 'Delete', destructive: true, ...question },
    });
  return { busy, remove };
}
