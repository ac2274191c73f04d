import { carryOut } from '@/core/api/carry-out';
import { useJobs, type Question } from '@/corvane/kit/data/use-jobs';
import { useQuery } from '@/corvane/kit/data/use-query';

import { actOnRequest, readRequests, REQUESTS_PATH } from './wallet-api';
import type { MoneyRequest, RequestAction } from './wallet-records';

/**
 * What was answered here, or is being answered: a list that was read before may still show it as
 * waiting. It outlives the screen, so that nothing is paid twice by coming back to it.
 */
const answered = new Set<number>();

/** What a request says once it was answered. */
const OUTCOMES: Record<RequestAction, RegExp> = {
  approve: /^(approved|paid)/,
  reject: /^rejected/,
  cancel: /^cancel/,
};

/** The money requests that wait for an answer, and the way to answer them. */
export function useMoneyRequests() {
  const { data, error, refetch } = useQuery(REQUESTS_PATH, undefined, readRequests);
  const { busy, running, run } = useJobs('money requests', 'Money request');

  /** `about` names the request to who is elsewhere when it fails. */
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
    /** What is being answered, and how: "approve 12". */
    running,
    /** Nobody answers one of which nobody knows whether it still waits. */
    rest: busy || error !== null,
    act,
  };
}
