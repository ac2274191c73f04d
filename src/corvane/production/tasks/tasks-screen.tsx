/*
 * Lists the tasks in sorted order, with a button to add one. The paginated list owns the loaded
 * items, and RowList gets that same list with just its items replaced by the sorted copy. A tap on
 * a row opens the task's own page.
 */
import { useState } from 'react';

import { listOf } from '@/corvane/kit/data/list-of';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { useRouter } from '@/corvane/kit/navigation/router';
import { Header } from '@/corvane/kit/ui/header';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import type { Task } from '@/corvane/records/tasks/task';
import { TaskFormModal } from '@/corvane/records/tasks/task-form-modal';

import { sortTasks } from './sort-tasks';
import { TaskRow } from './task-row';

export function TasksScreen() {
  const router = useRouter();
  const list = usePaginatedList('admin/tasks', null, listOf<Task>);
  // Sorts what has loaded so far, so a further page can put tasks between those already shown and
  // change their numbers. The numbers are positions in this array, not in `list.items`.
  const tasks = sortTasks(list.items);
  const [adding, setAdding] = useState(false);

  return (
    <Screen>
      <Header
        title="Tasks"
        right={<IconButton icon="add" label="New task" circled onPress={() => setAdding(true)} />}
      />
      <RowList
        list={{ ...list, items: tasks }}
        loading="Loading tasks…"
        empty="No tasks found"
        emptyIcon="checkbox-outline"
        renderRow={(task) => (
          <TaskRow
            task={task}
            number={tasks.indexOf(task) + 1}
            onPress={() => router.push(`/tasks/${task.id}`)}
          />
        )}
      />
      <TaskFormModal visible={adding} onClose={() => setAdding(false)} />
    </Screen>
  );
}
