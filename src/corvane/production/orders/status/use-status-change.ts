import { useState } from 'react';

import { isUnanswered } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useRereadLists } from '@/corvane/kit/data/use-paginated-list';

import { asksForReason, AT_REST, nextStep, whyRefused, type Move } from './status-change';
import { updateOrderStatus } from './update-order-status';

/** Takes the status of an order through its change, and tells how it ended. */
export function useStatusChange(orderId: string, refetch: () => void) {
  const [change, setChange] = useState(AT_REST);
  const rereadLists = useRereadLists('admin/orders');

  const send = async (move: Move) => {
    try {
      await updateOrderStatus(orderId, move);
    } catch (failure) {
      setChange((now) => nextStep(now, { type: 'fail', move, failure }));
      if (asksForReason(move, failure)) return;
      showAlert('Could not update status', whyRefused(failure));
      // It may have arrived all the same.
      if (isUnanswered(failure)) refetch();
      return;
    }
    setChange((now) => nextStep(now, { type: 'done' }));
    refetch();
    rereadLists();
  };

  const act = (event: Parameters<typeof nextStep>[1]) => {
    const next = nextStep(change, event);
    setChange(next);
    if (next.sending && !change.sending) void send(next.sending);
  };
  return { change, act };
}
