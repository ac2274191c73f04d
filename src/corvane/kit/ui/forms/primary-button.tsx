/*
 * Draws a form's main button and blocks it while it is disabled or loading. The caller owns both
 * states: a press only calls `onPress`, and the button doesn't start loading by itself.
 */
import { ActivityIndicator, Pressable, StyleSheet, Text } from 'react-native';

import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';

type Props = {
  /**
   * Gives way to “Saving…” while `loading`.
   */
  label: string;
  /** For people who can't see the form, where the label says too little. */
  name?: string;
  /**
   * Called without the press event, so a function with optional parameters can be passed as it is.
   */
  onPress: () => void;
  disabled?: boolean;
  loading?: boolean;
};

/** Sends a form. Other buttons are a `Button`. */
export function PrimaryButton({ label, name, onPress, disabled = false, loading = false }: Props) {
  // Both states block presses and grey the button out, but only `loading` adds the spinner and
  // marks it as busy.
  const resting = disabled || loading;
  return (
    <Pressable
      role="button"
      aria-label={name}
      aria-busy={loading}
      aria-disabled={resting}
      disabled={resting}
      style={({ pressed }) => [styles.button, resting && styles.resting, pressed && styles.pressed]}
      onPress={() => onPress()}
    >
      {loading && <ActivityIndicator size="small" color={colors.textMuted} />}
      <Text style={[styles.label, resting && styles.restingLabel]} numberOfLines={1}>
        {loading ? 'Saving…' : label}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: 48,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.md,
    backgroundColor: colors.brand,
  },
  pressed: { opacity: 0.85 },
  resting: { backgroundColor: colors.surface3 },
  label: { fontFamily: fonts.semibold, fontSize: 15, lineHeight: 22, color: colors.onBrand },
  restingLabel: { color: colors.textMuted },
});
