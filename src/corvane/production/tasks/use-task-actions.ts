import { useState } from 'react';

import { isUnanswered } from '@/core/api/errors';
import { askToConfirm } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { useGoBackFromHere } from '@/corvane/kit/navigation/use-go-back';
import { completeTask, deleteTask } from '@/corvane/records/tasks/api';
import { errorMessage } from '@/corvane/records/tasks/task';

type Action = 'complete' | 'delete';

type Outcomes = {
  /** Reads the task again, and the lists that it stands in. */
  reread: () => void;
  onDeleted: () => void;
};

/** What can be done to a task on its own screen, one thing at a time. */
export function useTaskActions(id: number, { reread, onDeleted }: Outcomes) {
  const leave = useGoBackFromHere('/tasks');
  const { busy, run } = useOneAtATime();
  const [action, setAction] = useState<Action | null>(null);
  const [error, setError] = useState<string | null>(null);
  const [isDeleted, setDeleted] = useState(false);

  const perform = (next: Action, act: () => Promise<void>) =>
    run(async () => {
      setAction(next);
      setError(null);
      try {
        await act();
      } catch (failure) {
        setError(errorMessage(failure, `Failed to ${next} task`));
        // It may be done all the same.
        if (isUnanswered(failure)) reread();
      }
    });

  return {
    /** Nothing else can be begun. */
    rests: busy || isDeleted,
    running: busy ? action : null,
    error,
    complete: async () => {
      const title = 'Complete this task?';
      if (!(await askToConfirm({ title, action: 'Complete', cancel: 'Cancel' }))) return;
      await perform('complete', async () => {
        await completeTask(id);
        reread();
      });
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
      await perform('delete', async () => {
        await deleteTask(id);
        setDeleted(true);
        onDeleted();
        leave();
      });
    },
  };
}

export type TaskActions = ReturnType<typeof useTaskActions>;
