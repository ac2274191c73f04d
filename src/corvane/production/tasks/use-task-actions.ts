import { askToConfirm } from '@/core/device/dialogs';
import { useGoBackFromHere } from '@/corvane/kit/navigation/use-go-back';
import { completeTask, deleteTask } from '@/corvane/records/tasks/api';

import { useRecordActions } from '../use-record-actions';

type Action = 'complete' | 'delete';

/** What can be done to a task on its own screen, one thing at a time. */
export function useTaskActions(id: number) {
  const leave = useGoBackFromHere('/tasks');
  const { rests, running, error, markDeleted, perform } = useRecordActions<Action>();

  return {
    rests,
    running,
    error,
    complete: async () => {
      const title = 'Complete this task?';
      if (!(await askToConfirm({ title, action: 'Complete', cancel: 'Cancel' }))) return;
      await perform('complete', () => completeTask(id), 'Failed to complete task');
    },
    remove: async () => {
      const sure = await askToConfirm({
        title: 'Delete this task?',
        message: 'This cannot be undone.',
        action: 'Delete',
        cancel: 'Cancel',
        destructive: true,
      });
      if (!sure) return;
      await perform(
        'delete',
        async () => {
          await deleteTask(id);
          markDeleted();
          leave();
        },
        'Failed to delete task',
      );
    },
  };
}

export type TaskActions = ReturnType<typeof useTaskActions>;
