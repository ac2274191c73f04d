/*
 * Shows a message in a bordered box that screen readers announce when it changes. The kind selects
 * the role and the color, and without one the message counts as information.
 */
import { StyleSheet, Text } from 'react-native';

import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { text } from '@/corvane/kit/ui/styles';

type Props = { message: string; kind?: 'info' | 'error' };

/** The result or error of a request. */
export function Banner({ message, kind = 'info' }: Props) {
  // An error gets the `alert` role and, through the last style in the list, a red border and text
  // that override the defaults.
  const failed = kind === 'error';
  return (
    <Text
      role={failed ? 'alert' : 'status'}
      accessibilityLiveRegion="polite"
      style={[text.detail, styles.banner, failed && styles.failed]}
    >
      {message}
    </Text>
  );
}

const styles = StyleSheet.create({
  banner: {
    marginHorizontal: spacing.lg,
    marginBottom: spacing.md,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderRadius: radius.sm,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  failed: { borderColor: 'rgba(239,68,68,0.5)', color: colors.danger },
});
