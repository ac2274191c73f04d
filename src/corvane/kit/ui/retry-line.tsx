import { StyleSheet, Text, View } from 'react-native';

import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { Button } from './button';
import { useSideMargins } from './side-margins';

type Props = { message: string; onRetry: () => void };

/** Tells beside content that is there that more of it, or a newer state, could not be loaded. */
export function RetryLine({ message, onRetry }: Props) {
  return (
    <View style={[styles.line, useSideMargins()]}>
      <Text style={styles.message} role="alert" accessibilityLiveRegion="polite">
        {message}
      </Text>
      <Button title="Retry" kind="secondary" style={styles.button} onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.sm,
  },
  message: {
    flex: 1,
    fontFamily: fonts.regular,
    fontSize: 13,
    lineHeight: 19,
    color: colors.textSecondary,
  },
  button: { minHeight: 40 },
});
