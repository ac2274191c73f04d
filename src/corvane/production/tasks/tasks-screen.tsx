import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { listOf } from '@/corvane/kit/data/list-of';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { Icon } from '@/corvane/kit/icons/icon';
import { useRouter } from '@/corvane/kit/navigation/router';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Header } from '@/corvane/kit/ui/header';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { text } from '@/corvane/kit/ui/styles';
import type { Task } from '@/corvane/records/tasks/task';
import { TaskFormModal } from '@/corvane/records/tasks/task-form-modal';

import { sortTasks } from './sort-tasks';
import { TaskRow } from './task-row';
import { useRowActions } from './use-row-actions';

export function TasksScreen() {
  const router = useRouter();
  const list = usePaginatedList('admin/tasks', null, listOf<Task>);
  const tasks = sortTasks(list.items);
  const [adding, setAdding] = useState(false);
  const { error, clearError, isUnderWay, complete, remove } = useRowActions();

  return (
    <Screen>
      <Header
        title="Tasks"
        right={<IconButton icon="add" label="New task" circled onPress={() => setAdding(true)} />}
      />
      <RowList
        list={{ ...list, items: tasks }}
        header={error !== null && <ActionError message={error} onPress={clearError} />}
        headerStays
        loading="Loading tasks…"
        empty="No tasks found"
        emptyIcon="checkbox-outline"
        renderRow={(task) => (
          <TaskRow
            task={task}
            number={tasks.indexOf(task) + 1}
            resting={isUnderWay(task)}
            onPress={() => router.push(`/tasks/${task.id}`)}
            onComplete={() => void complete(task)}
            onDelete={() => void remove(task)}
          />
        )}
      />
      <TaskFormModal visible={adding} onClose={() => setAdding(false)} />
    </Screen>
  );
}

/** Why the last action wasn't done. A tap takes it away. */
const ActionError = ({ message, onPress }: { message: string; onPress: () => void }) => (
  <View role="alert" accessibilityLiveRegion="assertive">
    <Pressable role="button" style={styles.error} onPress={onPress}>
      <Icon name="alert-circle" size={18} color={colors.danger} />
      <Text style={[text.detail, styles.message]}>{message}</Text>
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  error: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 44,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.sm,
  },
  message: { flex: 1, color: colors.danger },
});
