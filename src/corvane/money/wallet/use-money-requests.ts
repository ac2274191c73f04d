import { carryOut } from '@/core/api/carry-out';
import { useJobs, type Question } from '@/corvane/kit/data/use-jobs';
import { useQuery } from '@/corvane/kit/data/use-query';

import { actOnRequest, readRequests, REQUESTS_PATH } from './wallet-api';
import type { MoneyRequest, RequestAction } from './wallet-records';

/**
 * The ids of the requests settled on this phone, which a stale list may still show as pending.
 * Outlives the screen, so that returning to it can't pay twice.
 */
const answered = new Set<number>();

/** A money request's status after each action. */
const OUTCOMES: Record<RequestAction, RegExp> = {
  approve: /^(approved|paid)/,
  reject: /^rejected/,
  cancel: /^cancel/,
};

/** The pending money requests, and the action to approve, reject or cancel one. */
export function useMoneyRequests() {
  const { data, error, refetch } = useQuery(REQUESTS_PATH, undefined, readRequests);
  const { busy, running, run } = useJobs('money requests', 'Money request');

  /** `about` names the request in the failure alert, for a user who has left the screen. */
  const act = (id: number, action: RequestAction, about: string, ask: Question) =>
    run(
      `${action} ${id}`,
      async () => {
        const isDone = (now: unknown) => {
          const { incoming, outgoing } = readRequests(now);
          const found = [...incoming, ...outgoing].find((request) => request.id === id);
          return !found || OUTCOMES[action].test(found.status);
        };
        await carryOut(REQUESTS_PATH, () => actOnRequest(id, action), isDone);
        answered.add(id);
      },
      'Action failed',
      { whyNot: 'The action could not be completed.', about, ask },
    );

  const isShown = ({ id, status }: MoneyRequest) => status === 'pending' && !answered.has(id);
  return {
    incoming: data?.incoming.filter(isShown) ?? [],
    outgoing: data?.outgoing.filter(isShown) ?? [],
    failed: error !== null,
    refetch,
    /** The action in flight and its request id: "approve 12". */
    running,
    /**
     * Disables the actions while one is in flight, or if the list failed to load and may be stale.
     */
    rest: busy || error !== null,
    act,
  };
}
