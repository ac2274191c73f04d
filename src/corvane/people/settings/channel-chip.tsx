/*
 * Draws a small pill that acts as a checkbox but keeps no state. The parent passes in whether it
 * is active and has to change that itself when `onPress` is called.
 */
import { Pressable, StyleSheet, Text } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

type Props = {
  label: string;
  icon: IconName;
  active: boolean;
  disabled: boolean;
  onPress: () => void;
};

/** A toggle for one notification channel, such as e-mail or push. */
export function ChannelChip({ label, icon, active, disabled, onPress }: Props) {
  // The icon and the label share this colour, which has to be readable on the brand fill when the
  // chip is active.
  const ink = active ? colors.onBrand : colors.textMuted;
  // The hit slop adds 4 on each side, so a chip 36 high can be pressed over a height of 44.
  return (
    <Pressable
      role="checkbox"
      aria-checked={active}
      aria-disabled={disabled}
      disabled={disabled}
      hitSlop={4}
      style={[styles.chip, active && styles.active, disabled && styles.off]}
      onPress={onPress}
    >
      <Icon name={icon} size={13} color={ink} />
      <Text style={[styles.label, { color: ink }]}>{label}</Text>
    </Pressable>
  );
}

/**
 * The radius is half the minimum height, 36 / 2 = 18, which makes the ends round. `active` comes
 * after `chip` in the style list, so its border colour wins.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 36,
    paddingHorizontal: spacing.md,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: colors.border,
  },
  active: { borderColor: colors.brand, backgroundColor: colors.brand },
  off: { opacity: 0.4 },
  label: { fontFamily: fonts.medium, fontSize: 12, lineHeight: 18 },
});
