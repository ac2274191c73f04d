import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { colors, spacing } from '@/corvane/kit/theme/tokens';

type Props = PropsWithChildren<{
  /** The `toast` of `useToast`, with the last action's result. */
  toast?: ReactNode;
}>;

/** A bar of buttons, fixed at the bottom of a screen that shows a document. */
export function ActionBar({ toast, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: spacing.sm + Math.max(bottom, spacing.sm) }]}>
      {toast}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 72,
    paddingTop: spacing.md,
    paddingHorizontal: spacing.lg,
    borderTopWidth: 1,
    borderTopColor: colors.borderSubtle,
    backgroundColor: colors.bg,
  },
});
