import { StyleSheet, Text, View } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';

import { Button } from './button';
import { useSideMargins } from './side-margins';
import { text } from './styles';

type Props = { message: string; onRetry: () => void };

/** An error line with a Retry button, shown beside content if a refetch or the next page failed. */
export function RetryLine({ message, onRetry }: Props) {
  return (
    <View style={[styles.line, useSideMargins()]}>
      <Text style={[text.detail, styles.message]} role="alert" accessibilityLiveRegion="polite">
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
  message: { flex: 1 },
  button: { minHeight: 40 },
});
