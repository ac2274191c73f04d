import { StyleSheet } from 'react-native';

import { colors, spacing } from '@/corvane/kit/theme/tokens';

/** Rows that share one card, with a hair's breadth between them. */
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
