/*
 * Draws a labelled figure in a bordered tile, with the figure in a warning colour if asked.
 */
import { StyleSheet, Text, View } from 'react-native';

import { FittedText } from '@/core/device/fitted-text';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { text } from '@/corvane/kit/ui/styles';

/**
 * Without a tone the figure is 'accent', which keeps the normal text colour; only 'warning'
 * changes it.
 */
type Props = { label: string; value: string | number; tone?: 'accent' | 'warning' };

/** A tile with a figure of the timesheets, half as wide as the screen. */
export const KpiCard = ({ label, value, tone = 'accent' }: Props) => (
  <View style={styles.tile}>
    <Text style={text.small} numberOfLines={1}>
      {label}
    </Text>
    <FittedText style={[styles.value, tone === 'warning' && styles.warning]}>{value}</FittedText>
  </View>
);

/**
 * In a wrapping row, two tiles of 45% leave a tenth of the width for the gap and then grow to fill
 * it. A third wouldn't fit beside them, and a tile alone in its row takes the full width.
 */
const styles = StyleSheet.create({
  tile: {
    flexBasis: '45%',
    flexGrow: 1,
    padding: spacing.md,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  value: {
    fontFamily: fonts.semibold,
    fontSize: 22,
    lineHeight: 32,
    fontVariant: ['tabular-nums'],
    color: colors.text,
  },
  warning: { color: colors.warning },
});
