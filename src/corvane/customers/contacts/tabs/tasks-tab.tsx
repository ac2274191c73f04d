import { StyleSheet, Text, View } from 'react-native';

import { path } from '@/core/api/path';
import { listOf } from '@/corvane/kit/data/list-of';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useQuery } from '@/corvane/kit/data/use-query';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors } from '@/corvane/kit/theme/tokens';
import { displayText } from '@/corvane/kit/ui/display-text';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { RowList } from '@/corvane/kit/ui/row-list';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';
import { formatDate } from '@/corvane/records/orders/order-format';
import type { Task } from '@/corvane/records/tasks/task';

import type { ContactTabProps } from './tab-props';

/** What is to be done for a contact, and what was. */
export function TasksTab({ contactId }: Pick<ContactTabProps, 'contactId'>) {
  const tasks = useQuery(tasksPath(contactId), undefined, listOf<Task>);
  return (
    <RowList
      list={rowsOfQuery(tasks)}
      loading="Loading tasks…"
      empty="No tasks for this contact."
      emptyIcon="checkbox-outline"
      renderRow={(task) => <TaskRow task={task} />}
    />
  );
}

const tasksPath = (id: string) => path`admin/person/${id}/tasks`;

function TaskRow({ task }: { task: Task }) {
  const { title, name, status, due_date, assigned_to_name, assigned_to } = task;
  const done = status?.toLowerCase() === 'completed';
  const assignee = assigned_to_name || displayText(assigned_to);
  return (
    <ListCard>
      <Icon
        name={done ? 'checkmark-circle' : 'ellipse-outline'}
        size={22}
        color={done ? colors.text : colors.textMuted}
      />
      <View style={styles.texts}>
        <Text style={[text.smallName, done && styles.done]} numberOfLines={2}>
          {title || name || 'Untitled task'}
        </Text>
        <Text style={text.small} numberOfLines={1}>
          {[`Due ${formatDate(due_date)}`, assignee].filter(Boolean).join(' · ')}
        </Text>
      </View>
      <StatusBadge status={status} />
    </ListCard>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, minWidth: 0 },
  done: { textDecorationLine: 'line-through', color: colors.textMuted },
});
