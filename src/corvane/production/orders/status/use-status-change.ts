import { useRef, useState } from 'react';

import { mayBeDone } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';

import { asksForReason, AT_REST, nextStep, whyRefused, type Move } from './status-change';
import { updateOrderStatus } from './update-order-status';

/** Takes the status of an order through its change, and tells how it ended. */
export function useStatusChange(orderId: string, refetch: () => void) {
  const [change, setChange] = useState(AT_REST);
  // Two quick taps are handled before anything is drawn: the second must know of the first.
  const latest = useRef(AT_REST);

  const act = (event: Parameters<typeof nextStep>[1]) => {
    const before = latest.current;
    const next = nextStep(before, event);
    latest.current = next;
    setChange(next);
    if (next.sending && !before.sending) void send(next.sending);
  };

  const send = async (move: Move) => {
    try {
      await updateOrderStatus(orderId, move);
    } catch (failure) {
      act({ type: 'fail', move, failure });
      if (asksForReason(move, failure)) return;
      showAlert('Could not update status', whyRefused(failure));
      // It may have arrived all the same.
      if (mayBeDone(failure)) refetch();
      return;
    }
    act({ type: 'done' });
    refetch();
  };
  return { change, act };
}
