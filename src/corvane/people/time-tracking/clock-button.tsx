/*
 * Draws a round icon button that swaps its icon for a spinner while its action runs. The label
 * isn't drawn but goes to screen readers, and the colour decides between an outlined and a filled
 * circle.
 */
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';

type Props = {
  icon: IconName;
  label: string;
  onPress: () => void;
  busy: boolean;
  /**
   * Falls back to `busy`, so a button on its own can't be pressed again while it works. One of a
   * pair passes its own value, to be locked while the other one runs.
   */
  disabled?: boolean;
  /** Colour of the outline and label. Omit for a filled button. */
  color?: string;
};

/** A large button of the time clock, easy to tap with work gloves. */
export function ClockButton({ icon, label, onPress, busy, disabled = busy, color }: Props) {
  const ink = color ?? colors.onBrand;
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={busy}
      disabled={disabled}
      style={({ pressed }) => [
        styles.button,
        color ? { borderColor: color } : styles.filled,
        (pressed || disabled) && styles.dimmed,
      ]}
      onPress={onPress}
    >
      {busy ? (
        <ActivityIndicator size="large" color={ink} />
      ) : (
        <Icon name={icon} size={36} color={ink} />
      )}
    </Pressable>
  );
}

/**
 * The radius of 48 is half of 96, which makes the button a circle.
 */
const styles = StyleSheet.create({
  button: {
    width: 96,
    height: 96,
    marginTop: spacing.lg,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 48,
    borderWidth: 3,
    backgroundColor: colors.surface3,
  },
  filled: { borderColor: colors.brand, backgroundColor: colors.brand },
  dimmed: { opacity: 0.7 },
});
