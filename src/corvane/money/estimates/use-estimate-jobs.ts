/*
 * Connects an estimate's actions to the general job runner, adding the job key, the title and the
 * words for each failure.
 */
import { mailFailureWords } from '@/corvane/kit/data/failure-words';
import { useJobs, type Question } from '@/corvane/kit/data/use-jobs';
import type { Estimate } from '@/corvane/records/estimates/estimate';

import { estimateNumber } from './estimate-texts';
import type { Step } from './estimates-api';

export type Action = Step | 'delete';

/**
 * The `Record` type demands an entry for each action, so a new `Step` doesn't compile until its
 * failure texts are added.
 */
const NOT_DONE: Record<Action, [title: string, message: string]> = {
  send: ['Could not send', 'Could not send the estimate'],
  approve: ['Could not approve', 'Could not approve the estimate'],
  probate: ['Could not create order', 'Could not create the order'],
  cancel: ['Could not cancel', 'Could not cancel the estimate'],
  delete: ['Could not delete', 'Could not delete the estimate'],
};

/** Runs an estimate's actions, and returns which one is in flight. */
export function useEstimateJobs(estimate: Estimate) {
  const title = `Estimate #${estimateNumber(estimate)}`;
  // The key contains the id, so components that show the same estimate name the same job.
  const { busy, running, run } = useJobs(`estimate ${estimate.id}`, title);
  return {
    busy,
    running,
    /** Resolves to whether the action succeeded. */
    perform: (action: Action, act: () => Promise<unknown>, ask?: Question) => {
      const [failed, message] = NOT_DONE[action];
      // Only sending involves a mail, so only its failure is worded by `mailFailureWords`.
      const whyNot = action === 'send' ? mailFailureWords(message) : message;
      return run(action, act, failed, { whyNot, ask });
    },
  };
}
