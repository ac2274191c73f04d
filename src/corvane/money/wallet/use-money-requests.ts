import { useEffect, useState } from 'react';

import { errorMessage, isUnanswered, mayBeDone } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { actOnRequest, fetchWalletRequests } from './wallet-api';
import type { MoneyRequest, MoneyRequests, RequestAction } from './wallet-records';

/**
 * What was answered here, or is being answered: a list that was read before may still show it as
 * waiting. It outlives the screen, so that nothing is paid twice by coming back to it.
 */
const answered = new Set<number>();

const NONE: MoneyRequests = { incoming: [], outgoing: [] };

/** The money requests that wait for an answer, and the way to answer them. */
export function useMoneyRequests(refreshTick: number, onAnyChange: () => void) {
  /** Null where the last read failed. */
  const [lists, setLists] = useState<MoneyRequests | null>(NONE);
  /** The answer that is on its way. No other can be given meanwhile. */
  const [acting, setActing] = useState<{ id: number; action: RequestAction } | null>(null);
  const { run } = useOneAtATime();

  useEffect(() => {
    let isNewest = true;
    void readLists().then((found) => {
      if (isNewest) setLists(found);
    });
    return () => {
      isNewest = false;
    };
  }, [refreshTick]);

  const act = (id: number, action: RequestAction) =>
    run(async () => {
      setActing({ id, action });
      answered.add(id);
      const outcome = await answer(id, action);
      if (outcome !== 'done') answered.delete(id);
      // Nobody may answer it again before it was read whether it still waits.
      if (outcome === 'unknown') setLists(null);
      setActing(null);
      onAnyChange();
    });

  const isShown = ({ id, status }: MoneyRequest) =>
    status === 'pending' && (id === acting?.id || !answered.has(id));
  const { incoming, outgoing } = lists ?? NONE;
  return {
    incoming: incoming.filter(isShown),
    outgoing: outgoing.filter(isShown),
    failed: lists === null,
    acting,
    act,
  };
}

const readLists = () => fetchWalletRequests().catch(() => null);

/** Sends an answer once, and tells the person when something came in between. */
async function answer(id: number, action: RequestAction): Promise<'done' | 'waits' | 'unknown'> {
  const failure = await actOnRequest(id, action).catch((reason: unknown) => reason);
  if (failure === undefined) return 'done';
  const tellItWaits = () => {
    const why = isUnanswered(failure)
      ? 'The server didn’t answer, and the request still waits. You can try again.'
      : errorMessage(failure, 'The action could not be completed.');
    showAlert('Action failed', why);
    return 'waits' as const;
  };
  if (!mayBeDone(failure)) return tellItWaits();

  // It may have arrived all the same: whether the request still waits tells.
  const lists = await readLists();
  if (!lists) {
    showAlert(
      'Not confirmed',
      'The server didn’t confirm it, and your requests can’t be read right now to see whether it went through. Load them again before you decide.',
    );
    return 'unknown';
  }
  const found = [...lists.incoming, ...lists.outgoing].find((request) => request.id === id);
  if (found?.status === 'pending') return tellItWaits();
  const state = found ? `is ${found.status} now` : 'no longer waits';
  showAlert('Not confirmed', `The server didn’t confirm it, but the request ${state}.`);
  return 'done';
}
