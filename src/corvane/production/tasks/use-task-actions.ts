/*
 * Ties completing and deleting a task to one set of jobs, named by the task's id, so that both
 * share the same busy and running state.
 */
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { completeTask, deleteTask } from '@/corvane/records/tasks/api';
import { taskTitle, type Task } from '@/corvane/records/tasks/task';

type Question = { title: string; message?: string };

/** The actions to complete or delete a task. Only one runs at a time. */
export function useTaskActions(task: Pick<Task, 'id' | 'title' | 'name'>) {
  const { id } = task;
  const { busy, running, run } = useJobs(`task ${id}`, taskTitle(task));
  return {
    busy,
    running,
    // Without a question, `ask` is undefined and no text for a confirmation is passed on.
    complete: (question?: Question) =>
      run('complete', () => completeTask(id), 'Failed to complete task', {
        ask: question && { ...question, action: 'Complete' },
      }),
    remove: (question: Question, leave?: () => void) =>
      run(
        'delete',
        async () => {
          // Awaited so that `leave` runs only after a successful deletion. A failure skips it, and
          // the user stays on the page.
          await deleteTask(id);
          leave?.();
        },
        'Failed to delete task',
        { ask: { ...question, action: 'Delete', destructive: true } },
      ),
  };
}

export type TaskActions = ReturnType<typeof useTaskActions>;
