/*
 * Completes and deletes tasks, keeping the ids of those under way and one error message for all of
 * them. Both actions go through `perform`, which marks the id, sends the request and then removes
 * the mark.
 */
import { useState } from 'react';

import { newsRead } from '@/core/api/news';
import { askToConfirm } from '@/core/device/dialogs';
import { completeTask, deleteTask } from '@/corvane/records/tasks/api';
import { errorMessage, taskTitle, type Task } from '@/corvane/records/tasks/task';

/** What is done to tasks from their rows. Several can be under way, but one thing at a time to each. */
export function useRowActions() {
  const [underWay, setUnderWay] = useState<number[]>([]);
  const [error, setError] = useState<string | null>(null);

  const perform = async (id: number, act: (id: number) => Promise<void>, otherwise: string) => {
    setError(null);
    // Uses the updater form because actions can overlap, and each must change the latest list
    // rather than the one from its own render.
    setUnderWay((ids) => [...ids, id]);
    try {
      await act(id);
    } catch (failure) {
      setError(errorMessage(failure, otherwise));
    }
    // Runs after a failure too, and the task stays marked until it is done.
    await newsRead();
    setUnderWay((ids) => ids.filter((one) => one !== id));
  };

  return {
    error,
    clearError: () => setError(null),
    isUnderWay: ({ id }: Task) => underWay.includes(id),
    complete: ({ id }: Task) => perform(id, completeTask, 'Failed to complete task'),
    remove: async (task: Task) => {
      const sure = await askToConfirm({
        title: 'Delete task',
        message: `Delete "${taskTitle(task)}"? This can't be undone.`,
        action: 'Delete',
        cancel: 'Cancel',
        destructive: true,
      });
      // A refusal ends here, so an earlier error message stays as it is.
      if (sure) await perform(task.id, deleteTask, 'Failed to delete task');
    },
  };
}
