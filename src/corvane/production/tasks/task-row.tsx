/*
 * Draws a task as a card that opens on a tap and uncovers buttons to complete or delete it when
 * swiped left. The buttons and the accessibility actions lead to the same two handlers, which run
 * through useTaskActions. While an action runs, the row is dimmed and takes neither taps nor
 * swipes. The swipe's events go to useDrawnAside, which returns the card's press props and the
 * flag that decides whether the buttons are drawn.
 */
import { useRef } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';

import { useDrawnAside } from '@/core/ui/use-drawn-aside';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { Pill } from '@/corvane/kit/ui/pill';
import { text, uiStyles } from '@/corvane/kit/ui/styles';
import { isCompleted, priorityFg, taskTitle, type Task } from '@/corvane/records/tasks/task';

import { actionsWidth, COMPLETE, DELETE, RowActions } from './row-actions';
import { useTaskActions } from './use-task-actions';

type Props = {
  task: Task;
  /** The task's position in the list, from 1. */
  number: number;
  onPress: () => void;
};

export function TaskRow({ task, number, onPress }: Props) {
  const row = useRef<SwipeableMethods>(null);
  // The buttons are drawn only once `touched` is set, but their width is reserved from the start,
  // so the swipe knows how far it can open.
  const { touched, draw, release, press } = useDrawnAside(onPress);
  // A completed task can only be deleted. The reserved width, the swipe buttons and the
  // accessibility actions all depend on this and must agree: one button when done, otherwise two.
  const done = isCompleted(task);
  const priority = task.priority || 'Medium';
  // Only the first assignee is shown. A missing or empty list gives undefined, which leaves the
  // avatar out.
  const assignee = task.assigned_persons?.[0];
  const { busy, complete, remove } = useTaskActions(task);
  // Passes no question, so completing from the row isn't confirmed, whereas deleting is.
  const onComplete = () => void complete();
  const onDelete = () =>
    void remove({
      title: 'Delete task',
      message: `Delete "${taskTitle(task)}"? This can't be undone.`,
    });
  // Closes the row before acting. Swiping is disabled while the action runs, so a row left open
  // couldn't be swiped shut in that time.
  const closeAnd = (act: () => void) => () => {
    row.current?.close();
    act();
  };

  return (
    <View style={[styles.place, busy && styles.resting]}>
      <Swipeable
        ref={row}
        enabled={!busy}
        friction={1.5}
        rightThreshold={48}
        overshootRight={false}
        onSwipeableOpenStartDrag={draw}
        onSwipeableCloseStartDrag={draw}
        onSwipeableWillOpen={release}
        onSwipeableWillClose={release}
        renderRightActions={() => (
          <View style={{ width: actionsWidth(done ? 1 : 2) }}>
            {touched && (
              <RowActions
                onComplete={done ? undefined : closeAnd(onComplete)}
                onDelete={closeAnd(onDelete)}
              />
            )}
          </View>
        )}
      >
        <Pressable
          role="button"
          accessibilityActions={[
            ...(done ? [] : [{ name: 'complete', label: COMPLETE }]),
            { name: 'delete', label: DELETE },
          ]}
          disabled={busy}
          style={({ pressed }) => [uiStyles.listCard, styles.card, pressed && styles.pressed]}
          onAccessibilityAction={({ nativeEvent }) =>
            nativeEvent.actionName === 'complete' ? onComplete() : onDelete()
          }
          {...press}
        >
          <Text style={[text.small, styles.number]}>{number}</Text>
          <View style={styles.texts}>
            <Text style={[text.name, done && styles.done]} numberOfLines={2}>
              {taskTitle(task)}
            </Text>
            <Pill label={priority} color={priorityFg(priority)} />
          </View>
          {assignee && (
            <Avatar
              name={assignee.name}
              lastname={assignee.lastname}
              imageUrl={personAvatarUrl(assignee)}
              size={34}
            />
          )}
        </Pressable>
      </Swipeable>
    </View>
  );
}

/**
 * The margins sit on `place`, and those of the card are set to 0, so that the swipe area is as
 * large as the card and the buttons appear right beside it.
 */
const styles = StyleSheet.create({
  place: { marginHorizontal: spacing.lg, marginBottom: spacing.sm },
  resting: { opacity: 0.5 },
  card: { marginHorizontal: 0, marginBottom: 0 },
  // Opaque, to hide the swipe buttons beneath the row.
  pressed: { backgroundColor: colors.surface3 },
  number: { minWidth: 18, textAlign: 'center', fontVariant: ['tabular-nums'] },
  texts: { flex: 1, minWidth: 0, gap: spacing.xs },
  done: { textDecorationLine: 'line-through', color: colors.textMuted },
});
