/*
 * Draws one task as a pressable or plain row: a state icon, the title above its details and status
 * badge, and a chevron if there is something to open. Completion changes both the icon and the
 * title's style. Only the status is read from the task itself, as the caller prepares the title
 * and detail texts.
 */
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';

import { isCompleted, type Task } from './task';

type Props = {
  task: Task;
  title: string;
  /** The due date and any other details. */
  detail: string;
  /** Opens the task. */
  onPress?: () => void;
};

/** A task in a list, with its title, status and details. */
export function TaskCard({ task, title, detail, onPress }: Props) {
  // The comparison ignores capitals, so "COMPLETED" is done too, and a missing status counts as
  // not done.
  const done = isCompleted(task);
  return (
    <ListCard onPress={onPress}>
      <Icon
        name={done ? 'checkmark-circle' : 'ellipse-outline'}
        size={22}
        color={done ? colors.text : colors.textMuted}
      />
      <View style={styles.texts}>
        <Text style={[text.smallName, done && styles.done]} numberOfLines={2}>
          {title}
        </Text>
        <View style={styles.line}>
          <Text style={[text.small, styles.detail]} numberOfLines={1}>
            {detail}
          </Text>
          <StatusBadge status={task.status} />
        </View>
      </View>
      {onPress && <Icon name="chevron-forward" size={16} color={colors.textMuted} />}
    </ListCard>
  );
}

/**
 * The text column takes the width that the icons leave, and the details take what the badge
 * leaves, so long text is cut short there.
 */
const styles = StyleSheet.create({
  texts: { flex: 1, minWidth: 0, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  detail: { flex: 1 },
  done: { textDecorationLine: 'line-through', color: colors.textMuted },
});
