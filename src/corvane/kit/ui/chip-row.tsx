import type { Ref } from 'react';
import { ScrollView, StyleSheet, type ScrollViewProps } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';

type Props = Pick<ScrollViewProps, 'role' | 'style' | 'contentContainerStyle' | 'children'> & {
  ref?: Ref<ScrollView>;
};

/** A row of chips or tabs that scrolls sideways if they don't fit. */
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
  // Overrides the default of a `ScrollView`, which grows to fill the free height of a column.
  scroller: { flexGrow: 0, flexShrink: 0 },
  row: {
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.md,
  },
});
