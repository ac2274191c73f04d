import { path } from '@/core/api/path';
import { listOf } from '@/corvane/kit/data/list-of';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useQuery } from '@/corvane/kit/data/use-query';
import { joined } from '@/corvane/kit/format/words';
import { formatDate } from '@/corvane/kit/format/written-dates';
import { displayText } from '@/corvane/kit/ui/display-text';
import { RowList } from '@/corvane/kit/ui/row-list';
import type { Task } from '@/corvane/records/tasks/task';
import { TaskCard } from '@/corvane/records/tasks/task-card';

import type { ContactTabProps } from './tab-props';

export function TasksTab({ contactId }: Pick<ContactTabProps, 'contactId'>) {
  const tasks = useQuery(tasksPath(contactId), undefined, listOf<Task>);
  return (
    <RowList
      list={rowsOfQuery(tasks)}
      loading="Loading tasks…"
      empty="No tasks for this contact."
      emptyIcon="checkbox-outline"
      renderRow={(task) => (
        <TaskCard
          task={task}
          title={task.title || task.name || 'Untitled task'}
          detail={detailOf(task)}
        />
      )}
    />
  );
}

const tasksPath = (id: string) => path`admin/person/${id}/tasks`;

const detailOf = ({ due_date, assigned_to_name, assigned_to }: Task) =>
  joined([`Due ${formatDate(due_date)}`, assigned_to_name || displayText(assigned_to)], ' · ');
