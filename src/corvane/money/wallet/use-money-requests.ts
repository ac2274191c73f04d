import { useState } from 'react';

import { errorMessage, isUnanswered, mayBeDone } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { useQuery } from '@/corvane/kit/data/use-query';

import { actOnRequest, fetchWalletRequests, readRequests, REQUESTS_PATH } from './wallet-api';
import type { MoneyRequest, RequestAction } from './wallet-records';

/**
 * What was answered here, or is being answered: a list that was read before may still show it as
 * waiting. It outlives the screen, so that nothing is paid twice by coming back to it.
 */
const answered = new Set<number>();

/** The money requests that wait for an answer, and the way to answer them. */
export function useMoneyRequests() {
  const { data, error, refetch } = useQuery(REQUESTS_PATH, undefined, readRequests);
  /** The answer that is on its way. No other can be given meanwhile. */
  const [acting, setActing] = useState<{ id: number; action: RequestAction } | null>(null);
  const { busy, run } = useOneAtATime();

  const act = (id: number, action: RequestAction) =>
    run(async () => {
      setActing({ id, action });
      answered.add(id);
      if (!(await answer(id, action))) answered.delete(id);
      setActing(null);
    });

  const isShown = ({ id, status }: MoneyRequest) =>
    status === 'pending' && (id === acting?.id || !answered.has(id));
  return {
    incoming: data?.incoming.filter(isShown) ?? [],
    outgoing: data?.outgoing.filter(isShown) ?? [],
    failed: error !== null,
    refetch,
    acting,
    /** Nobody answers one of which nobody knows whether it still waits. */
    rest: busy || error !== null,
    act,
  };
}

/**
 * Sends an answer once, and tells the person when something came in between. False where the request may
 * still wait.
 */
async function answer(id: number, action: RequestAction): Promise<boolean> {
  const failure = await actOnRequest(id, action).catch((reason: unknown) => reason);
  if (failure === undefined) return true;
  const tellItWaits = () => {
    const why = isUnanswered(failure)
      ? 'The server didn’t answer, and the request still waits. You can try again.'
      : errorMessage(failure, 'The action could not be completed.');
    showAlert('Action failed', why);
    return false;
  };
  if (!mayBeDone(failure)) return tellItWaits();

  // It may have arrived all the same: whether the request still waits tells.
  const lists = await fetchWalletRequests().catch(() => null);
  if (!lists) {
    showAlert(
      'Not confirmed',
      'The server didn’t confirm it, and your requests can’t be read right now to see whether it went through. Load them again before you decide.',
    );
    return false;
  }
  const found = [...lists.incoming, ...lists.outgoing].find((request) => request.id === id);
  if (found?.status === 'pending') return tellItWaits();
  const state = found ? `is ${found.status} now` : 'no longer waits';
  showAlert('Not confirmed', `The server didn’t confirm it, but the request ${state}.`);
  return true;
}
