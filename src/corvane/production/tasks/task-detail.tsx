/*
 * Draws the body of a task's page: its title, badges, assignees and description, and below them a
 * button to complete it while it is open. The task and the actions come from the caller. The time
 * badge is the one part that follows a clock, and it stops doing so once the task is completed.
 */
import { useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { toDate } from '@/core/dates/server-date';
import { everySecond } from '@/core/dates/ticks';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { ActionBar } from '@/corvane/kit/ui/action-bar';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { Pill } from '@/corvane/kit/ui/pill';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';
import { formatTimeInStatus } from '@/corvane/records/orders/order-format';
import { isCompleted, priorityFg, taskTitle, type Task } from '@/corvane/records/tasks/task';

import { TaskAssignees } from './task-assignees';
import type { TaskActions } from './use-task-actions';

type Props = { task: Task; actions: Pick<TaskActions, 'busy' | 'running' | 'complete'> };

export function TaskDetail({ task, actions }: Props) {
  const { status, description } = task;
  // An empty priority counts as Medium too, so that the badge has both a label and a colour.
  const priority = task.priority || 'Medium';
  const activeTime = useActiveTime(task);
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <Text style={[text.title, styles.title]} role="heading">
          {taskTitle(task)}
        </Text>
        <View style={styles.badges}>
          <StatusBadge status={status} />
          <Pill label={priority} color={priorityFg(priority)} />
          {activeTime && (
            <Pill icon="time-outline" label={`Active for ${activeTime}`} color={colors.success} />
          )}
        </View>
        <TaskAssignees task={task} />
        <Card title="Description">
          {description ? (
            <Text style={text.body} selectable>
              {description}
            </Text>
          ) : (
            <Text style={text.muted}>No description provided.</Text>
          )}
        </Card>
      </ScrollView>
      {!isCompleted(task) && (
        <ActionBar>
          <Button
            title="Mark as Completed"
            label="Mark task as complete"
            icon="checkmark"
            style={styles.complete}
            busy={actions.running === 'complete'}
            disabled={actions.busy}
            onPress={() => void actions.complete({ title: 'Complete this task?' })}
          />
        </ActionBar>
      )}
    </>
  );
}

/** The time from a task's creation to its completion, or until now if it is still open. */
function useActiveTime(task: Task): string | undefined {
  // Decides both where the time ends and whether the clock is followed.
  const done = isCompleted(task);
  const { created_at, completed_at } = task;
  // Null for an open task, which makes the time below run to the present.
  const end = done ? toDate(completed_at) : null;
  // The snapshot is the formatted text rather than the time itself. React compares snapshots by
  // value here, so a tick that gives the same text draws nothing again. Returning Date.now() would
  // give a new value at nearly every call and keep React rendering.
  return useSyncExternalStore(done ? never : everySecond, () =>
    formatTimeInStatus(created_at, end ?? Date.now()),
  );
}

/**
 * The subscription for a completed task: it listens to nothing and returns the unsubscribe
 * function that React expects. It is defined outside the hook because a new function at each
 * render would make React subscribe again.
 */
const never = () => () => {};

const styles = StyleSheet.create({
  page: { paddingTop: spacing.sm, paddingBottom: spacing.xl },
  title: { lineHeight: 31, paddingHorizontal: spacing.lg },
  badges: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
  },
  complete: { flex: 1 },
});
