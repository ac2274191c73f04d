/*
 * Shows a selected item as a chip that is one single button: a press anywhere on it, not just on
 * the cross, asks the owner to remove the item. The chip keeps no state, so it stays until the
 * owner stops rendering it.
 */
import { use } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import { SavingContext } from '@/core/ui/saving-context';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { uiStyles } from './styles';

/**
 * `onRemove` is called without the press event, so a handler with optional parameters doesn't
 * receive one by accident.
 */
type Props = { label: string; icon?: IconName; onRemove: () => void };

/** A chip for a selected item. A tap removes the item from the selection. */
export function RemovableChip({ label, icon, onRemove }: Props) {
  // While the surrounding form is saving, the chip is dimmed and ignores presses, so the selection
  // can't change through it.
  const saving = use(SavingContext);
  return (
    <Pressable
      role="button"
      aria-label={`Remove ${label}`}
      disabled={saving}
      hitSlop={4}
      style={({ pressed }) => [styles.chip, pressed && uiStyles.pressed, saving && styles.resting]}
      onPress={() => onRemove()}
    >
      {icon && <Icon name={icon} size={14} color={colors.textSecondary} />}
      <Text style={styles.label} numberOfLines={1}>
        {label}
      </Text>
      <Icon name="close" size={14} color={colors.textMuted} />
    </Pressable>
  );
}

/**
 * The minimum height of 34 and a `hitSlop` of 4 above and below give a touch height of at least
 * 42.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    maxWidth: '100%',
    minHeight: 34,
    paddingHorizontal: spacing.md,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface3,
  },
  resting: { opacity: 0.5 },
  label: {
    flexShrink: 1,
    fontFamily: fonts.medium,
    fontSize: 13,
    lineHeight: 19,
    color: colors.text,
  },
});
