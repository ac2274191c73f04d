import { askToConfirm } from '@/core/device/dialogs';

import { useJobs } from './use-jobs';

type Question = Parameters<typeof askToConfirm>[0];

type Deletion = {
  question: Pick<Question, 'title' | 'message'> & Partial<Question>;
  /** `fields` go along, for the space in which it was asked. */
  send: (fields: { workstation_id: number | null }) => Promise<unknown>;
  /** What is said when it fails. */
  failed: [title: string, whyNot: string | ((failure: unknown) => string)];
};

const QUESTION = { action: 'Delete', cancel: 'Cancel', destructive: true };

/**
 * Asks before something is deleted or taken away, and only once, however often that is tapped. Resolves
 * to whether it is gone: whoever has left since then stays where they are.
 */
export function useDeletion(place: string, title: string) {
  const { busy, run } = useJobs(`deletion of ${place}`, title);
  const remove = async ({ question, send, failed: [failed, whyNot] }: Deletion) => {
    let sure = false;
    const done = await run(
      'delete',
      async ({ space }) => {
        // Who tries again has been asked.
        if (!sure) sure = await askToConfirm({ ...QUESTION, ...question });
        if (sure) await send({ workstation_id: space });
      },
      failed,
      { whyNot },
    );
    return done && sure;
  };
  return { busy, remove };
}
