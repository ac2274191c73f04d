import { StyleSheet } from 'react-native';

import { colors, spacing } from '@/corvane/kit/theme/tokens';

/** Styles for a card with several rows, separated by thin lines. */
export const rowStyles = StyleSheet.create({
  panel: { paddingVertical: 0 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 64,
    paddingVertical: spacing.md,
  },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.borderSubtle },
  texts: { flex: 1, minWidth: 0 },
});
