import { useState } from 'react';

import { errorMessage, isUnanswered } from '@/core/api/errors';
import { askToConfirm } from '@/core/device/dialogs';
import { personIdOf } from '@/core/session/person';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { useRereadLists } from '@/corvane/kit/data/use-paginated-list';
import { useGoBackFromHere } from '@/corvane/kit/navigation/use-go-back';
import { useAuth } from '@/corvane/kit/session/use-auth';

import {
  assignWorkOrder,
  deleteWorkOrder,
  setStatus,
  takeWorkOrder,
  WORK_ORDERS,
} from './work-orders-api';

type Action = 'status' | 'accept' | 'assign' | 'delete';

/** What can be done to a work order, one thing at a time. `reread` reads it again afterwards. */
export function useWorkOrderActions(id: number, reread: () => void) {
  const me = personIdOf(useAuth().user);
  const leave = useGoBackFromHere('/work-orders');
  const rereadLists = useRereadLists(WORK_ORDERS);
  const { busy, run } = useOneAtATime();
  const [action, setAction] = useState<Action | null>(null);
  const [error, setError] = useState<string | null>(null);
  const [isDeleted, setDeleted] = useState(false);

  const perform = (next: Action, act: () => Promise<unknown>, otherwise: string) =>
    run(async () => {
      setAction(next);
      setError(null);
      try {
        await act();
        if (next !== 'delete') reread();
      } catch (failure) {
        setError(errorMessage(failure, otherwise));
        // It may be done all the same.
        if (isUnanswered(failure)) reread();
      }
    });
  const assign = (person: number | null) =>
    perform('assign', () => assignWorkOrder(id, person), 'Could not update assignee');

  return {
    /** Nothing else can be begun. */
    rests: busy || isDeleted,
    running: busy ? action : null,
    error,
    changeStatus: (status: string) =>
      perform('status', () => setStatus(id, status), 'Failed to update status'),
    take: async () => {
      const title = 'Take this work order?';
      if (!(await askToConfirm({ title, action: 'Take', cancel: 'Cancel' }))) return;
      await perform('accept', () => takeWorkOrder(id, me), 'Error taking work order');
    },
    assign,
    unassign: async () => {
      const sure = await askToConfirm({
        title: 'Unassign this work order?',
        action: 'Unassign',
        cancel: 'Cancel',
        destructive: true,
      });
      if (sure) await assign(null);
    },
    remove: async () => {
      const sure = await askToConfirm({
        title: 'Delete this work order?',
        message: 'This cannot be undone.',
        action: 'Delete',
        cancel: 'Cancel',
        destructive: true,
      });
      if (!sure) return;
      const act = async () => {
        await deleteWorkOrder(id);
        setDeleted(true);
        rereadLists();
        leave();
      };
      await perform('delete', act, 'Failed to delete work order');
    },
  };
}

export type WorkOrderActions = ReturnType<typeof useWorkOrderActions>;
