import { personIdOf } from '@/core/session/person';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { useGoBackFromHere } from '@/corvane/kit/navigation/use-go-back';
import { useAuth } from '@/corvane/kit/session/use-auth';

import { assignWorkOrder, deleteWorkOrder, setStatus, takeWorkOrder } from './work-orders-api';

/** The actions on a work order, such as assigning or deleting it. Only one runs at a time. */
export function useWorkOrderActions(id: number) {
  const me = personIdOf(useAuth().user);
  const leave = useGoBackFromHere('/work-orders');
  const { busy, running, run } = useJobs(`work order ${id}`, `Work order #${id}`);
  const assign = (
    person: number | null,
    ask?: { title: string; action: string; destructive: boolean },
  ) =>
    run('assign', () => assignWorkOrder(id, person), 'Could not update assignee', {
      ask,
    });

  return {
    busy,
    running,
    assign,
    unassign: () =>
      assign(null, { title: 'Unassign this work order?', action: 'Unassign', destructive: true }),
    changeStatus: (status: string) =>
      run('status', () => setStatus(id, status), 'Failed to update status'),
    take: () =>
      run('accept', () => takeWorkOrder(id, me), 'Error taking work order', {
        ask: { title: 'Take this work order?', action: 'Take' },
      }),
    remove: () =>
      run('delete', () => deleteWorkOrder(id).then(leave), 'Failed to delete work order', {
        ask: {
          title: 'Delete this work order?',
          message: 'This cannot be undone.',
          action: 'Delete',
          destructive: true,
        },
      }),
  };
}

export type WorkOrderActions = ReturnType<typeof useWorkOrderActions>;
