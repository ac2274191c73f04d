/*
 * Fills the space of a crashed screen or sheet with an error message and a retry button, on the
 * business area's own background.
 */
import { StyleSheet, View } from 'react-native';

import type { FailureViewProps } from '@/core/ui/failure-view';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { ErrorView } from '@/corvane/kit/ui/state-views';

/** The error view that replaces a business screen or sheet after a crash. */
export function BusinessFailure({ onRetry, onClose }: FailureViewProps) {
  // Without `onClose` there is no Close button, which leaves retrying as the only action offered
  // here.
  return (
    <View style={st.ground}>
      <ErrorView message="Something went wrong here." onRetry={onRetry} />
      {onClose && <Button title="Close" kind="secondary" style={st.close} onPress={onClose} />}
    </View>
  );
}

const st = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors.bg },
  close: { margin: spacing.xl },
});
