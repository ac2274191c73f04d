/*
 * Requests a single page of tasks and renders each as a card with its title and due date. Pressing
 * a card opens that task's own screen.
 */
import { listOf } from '@/corvane/kit/data/list-of';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useQuery } from '@/corvane/kit/data/use-query';
import { formatDate } from '@/corvane/kit/format/written-dates';
import { useRouter } from '@/corvane/kit/navigation/router';
import { RowList } from '@/corvane/kit/ui/row-list';
import { taskTitle, type Task } from '@/corvane/records/tasks/task';
import { TaskCard } from '@/corvane/records/tasks/task-card';

/** Lists the first 50 tasks. The tasks screen has all of them. */
export function TasksTab() {
  const router = useRouter();
  // `listOf<Task>` only sets the type for the compiler. At run time it is plain `listOf`, so the
  // tasks' fields aren't checked against `Task`.
  const tasks = useQuery('admin/tasks', { per_page: 50, page: 1 }, listOf<Task>);
  // Task 12 opens `/tasks/12`.
  const open = (id: number) => router.push(`/tasks/${id}`);
  return (
    <RowList
      list={rowsOfQuery(tasks)}
      loading="Loading tasks…"
      empty="No tasks"
      emptyIcon="checkbox-outline"
      renderRow={(task) => (
        <TaskCard
          task={task}
          title={taskTitle(task)}
          detail={`Due ${formatDate(task.due_date)}`}
          onPress={() => open(task.id)}
        />
      )}
    />
  );
}
