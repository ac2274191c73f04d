import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors } from '@/corvane/kit/theme/tokens';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';

import { isCompleted, type Task } from './task';

type Props = {
  task: Task;
  title: string;
  /** When it is due, and what else is to be said of it. */
  detail: string;
  /** Opens the task. */
  onPress?: () => void;
};

/** A task among others: what is to be done, and whether it is. */
export function TaskCard({ task, title, detail, onPress }: Props) {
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
        <Text style={text.small} numberOfLines={1}>
          {detail}
        </Text>
      </View>
      <StatusBadge status={task.status} />
      {onPress && <Icon name="chevron-forward" size={16} color={colors.textMuted} />}
    </ListCard>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, minWidth: 0 },
  done: { textDecorationLine: 'line-through', color: colors.textMuted },
});
