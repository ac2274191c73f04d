/*
 * Draws a label, a text input and, if there is one, an error below. It keeps no text itself: the
 * value and its handlers pass through to the input.
 */
import { StyleSheet, Text, TextInput, View, type TextInputProps } from 'react-native';

import { colors, fonts, radius, spacing } from '@/corvane/theme/tokens';

type Props = TextInputProps & {
  /**
   * Serves twice: as the visible text and as the input's name for screen readers.
   */
  label: string;
  /** What is wrong with the value; shown below it. */
  error?: string | null;
};

export function TextField({ label, error, style, ...input }: Props) {
  // `style` is taken out of the spread so that it can come last in the array, where it overrides
  // even the error border. Only an explicit `editable={false}` mutes the text, since leaving it
  // out means editable.
  return (
    <View style={styles.field}>
      <Text style={styles.label}>{label}</Text>
      <TextInput
        aria-label={label}
        placeholderTextColor={colors.placeholder}
        {...input}
        style={[
          styles.input,
          input.multiline && styles.lines,
          error ? styles.wrong : null,
          input.editable === false && styles.off,
          style,
        ]}
      />
      {error ? (
        <Text style={styles.error} role="alert" accessibilityLiveRegion="assertive">
          {error}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * `lines` follows `input` in the array, so a multiline field starts at 96 instead of 48.
 */
const styles = StyleSheet.create({
  field: { gap: 6 },
  label: { fontFamily: fonts.medium, fontSize: 13, color: colors.textSecondary },
  input: {
    minHeight: 48,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface3,
    fontFamily: fonts.regular,
    fontSize: 15,
    color: colors.text,
  },
  lines: { minHeight: 96, paddingVertical: spacing.md, textAlignVertical: 'top' },
  wrong: { borderColor: colors.danger },
  off: { color: colors.textMuted },
  error: { fontFamily: fonts.regular, fontSize: 12.5, color: colors.danger },
});
