import { useState } from 'react';

import { recordsOf } from '@/core/api/answers';
import { listOf } from '@/corvane/kit/data/list-of';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { Header } from '@/corvane/kit/ui/header';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { ListItem } from '@/corvane/kit/ui/list-item';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { formatMonthDay } from '@/corvane/records/orders/order-format';
import { personName, type Task } from '@/corvane/records/tasks/task';
import { TaskFormModal } from '@/corvane/records/tasks/task-form-modal';

export function TasksScreen() {
  const tasks = usePaginatedList('admin/tasks', null, listOf<Task>);
  const [open, setOpen] = useState<Task | 'new' | null>(null);

  return (
    <Screen>
      <Header
        title="Tasks"
        right={<IconButton icon="add" label="New task" circled onPress={() => setOpen('new')} />}
      />
      <RowList
        list={tasks}
        loading="Loading tasks…"
        empty="No tasks found"
        emptyIcon="checkbox-outline"
        renderRow={(row) => (
          <ListItem
            title={row.name || `Task #${row.id}`}
            subtitle={recordsOf(row.assigned_persons).map(personName).join(', ')}
            meta={row.due_date && formatMonthDay(row.due_date)}
            status={row.status}
            onPress={() => setOpen(row)}
          />
        )}
      />
      <TaskFormModal
        visible={open !== null}
        task={open === 'new' ? null : open}
        onClose={() => setOpen(null)}
        onSaved={tasks.refresh}
      />
    </Screen>
  );
}
