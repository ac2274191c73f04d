import type { Ref } from 'react';
import { ScrollView, StyleSheet, type ScrollViewProps } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';

type Props = Pick<ScrollViewProps, 'role' | 'style' | 'contentContainerStyle' | 'children'> & {
  ref?: Ref<ScrollView>;
};

/** Chips or tabs in one row, which scrolls sideways where they don't fit. */
export const ChipRow = ({ style, contentContainerStyle, ...props }: Props) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    style={[styles.scroller, style]}
    contentContainerStyle={[styles.row, contentContainerStyle]}
    {...props}
  />
);

const styles = StyleSheet.create({
  // Without this the row takes half of a column's free height.
  scroller: { flexGrow: 0, flexShrink: 0 },
  row: {
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.md,
  },
});
