/*
 * Offers the two ways to start a transfer, sending and requesting money, and reports the chosen
 * one to the parent, which decides what opens.
 */
import { StyleSheet, View } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';

/**
 * The parent receives one of these values on a press.
 */
export type TransferMode = 'send' | 'request';

export function QuickActions({ onTransferMode }: { onTransferMode: (mode: TransferMode) => void }) {
  return (
    <View style={styles.row}>
      <Button
        title="Send"
        kind="secondary"
        icon="paper-plane-outline"
        style={styles.button}
        onPress={() => onTransferMode('send')}
      />
      <Button
        title="Request"
        kind="secondary"
        icon="download-outline"
        style={styles.button}
        onPress={() => onTransferMode('request')}
      />
    </View>
  );
}

/**
 * `flex: 1` on both buttons splits the row's width evenly.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: spacing.md,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.xl,
  },
  button: { flex: 1 },
});
