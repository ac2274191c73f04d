/*
 * Draws a heading row from values computed by its caller: the stage's name, the count in a pill
 * and the total as money.
 */
import { StyleSheet, Text, View } from 'react-native';

import { formatMoney } from '@/corvane/kit/format/money';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { Pill } from '@/corvane/kit/ui/pill';

type Props = { stageName: string; count: number; total: number };

/** The heading of a stage, with the number and the total value of its opportunities. */
export function StageHeader({ stageName, count, total }: Props) {
  return (
    <View style={styles.row}>
      <Text style={styles.name} role="heading" numberOfLines={1}>
        {stageName}
      </Text>
      <Pill label={String(count)} />
      <Text style={styles.total}>{formatMoney(total)}</Text>
    </View>
  );
}

/**
 * Only the name may shrink, so a long one is cut off to one line while the count and the total
 * stay whole. The automatic left margin pushes the total to the right end of the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.sm,
  },
  name: {
    flexShrink: 1,
    fontFamily: fonts.semibold,
    fontSize: 13,
    lineHeight: 19,
    letterSpacing: 0.5,
    textTransform: 'uppercase',
    color: colors.textMuted,
  },
  total: {
    marginLeft: 'auto',
    fontFamily: fonts.medium,
    fontSize: 13,
    lineHeight: 19,
    color: colors.textSecondary,
  },
});
