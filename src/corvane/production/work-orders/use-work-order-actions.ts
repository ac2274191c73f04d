import { askToConfirm } from '@/core/device/dialogs';
import { personIdOf } from '@/core/session/person';
import { useGoBackFromHere } from '@/corvane/kit/navigation/use-go-back';
import { useAuth } from '@/corvane/kit/session/use-auth';

import { useRecordActions } from '../use-record-actions';
import { assignWorkOrder, deleteWorkOrder, setStatus, takeWorkOrder } from './work-orders-api';

type Action = 'status' | 'accept' | 'assign' | 'delete';

/** What can be done to a work order, one thing at a time. */
export function useWorkOrderActions(id: number) {
  const me = personIdOf(useAuth().user);
  const leave = useGoBackFromHere('/work-orders');
  const { rests, running, error, markDeleted, perform } = useRecordActions<Action>();
  const assign = (person: number | null) =>
    perform('assign', () => assignWorkOrder(id, person), 'Could not update assignee');

  return {
    rests,
    running,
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
        markDeleted();
        leave();
      };
      await perform('delete', act, 'Failed to delete work order');
    },
  };
}

export type WorkOrderActions = ReturnType<typeof useWorkOrderActions>;
