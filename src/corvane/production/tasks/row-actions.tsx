import { Pressable, StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { uiStyles } from '@/corvane/kit/ui/styles';

type Props = {
  /** Completes the task. Omit it if the task is already completed. */
  onComplete?: () => void;
  onDelete: () => void;
};

/** The buttons that a left swipe on a task's row reveals. */
export const RowActions = ({ onComplete, onDelete }: Props) => (
  <View style={styles.actions}>
    {onComplete && (
      <Round icon="checkmark" label={COMPLETE} color={colors.success} onPress={onComplete} />
    )}
    <Round icon="trash-outline" label={DELETE} color={colors.danger} onPress={onDelete} />
  </View>
);

export const COMPLETE = 'Mark task as complete';
export const DELETE = 'Delete task';

/** The width of the buttons in dp, which is how far a swiped row stays open. */
export const actionsWidth = (count: number): number => count * (SIZE + spacing.md);

const SIZE = 44;

type RoundProps = { icon: IconName; label: string; color: string; onPress: () => void };

const Round = ({ icon, label, color, onPress }: RoundProps) => (
  <Pressable
    role="button"
    aria-label={label}
    style={({ pressed }) => [styles.round, { backgroundColor: color }, pressed && uiStyles.pressed]}
    onPress={onPress}
  >
    <Icon name={icon} size={22} color={colors.text} />
  </Pressable>
);

const styles = StyleSheet.create({
  actions: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: spacing.md,
  },
  round: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
  },
});
