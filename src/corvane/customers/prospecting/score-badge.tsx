/*
 * Draws a score as a pill, with the name of its tier beside the number. Both are derived from the
 * same prop, so a null score reads "Unscored" and a dash.
 */
import { StyleSheet, Text, View } from 'react-native';

import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { tierMeta } from './lead-rules';
import type { ProspectLead } from './prospect';
import { formatScore } from './score';

type Props = { score: ProspectLead['score']; size?: 'sm' | 'lg' };

/**
 * A score of '85.50' reads "Hot" and "85.5". Zero is formatted as the text "0", which is truthy,
 * so it doesn't turn into the dash.
 */
export function ScoreBadge({ score, size = 'sm' }: Props) {
  const large = size === 'lg';
  return (
    <View style={[styles.badge, large && styles.large]}>
      <Text style={[styles.label, large && styles.largeLabel]}>{tierMeta(score).label}</Text>
      <Text style={[styles.score, large && styles.largeScore]}>{formatScore(score) || '—'}</Text>
    </View>
  );
}

/**
 * Label and number share a line height, 18 or 24, despite their different font sizes.
 */
const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface3,
  },
  large: { gap: spacing.sm, paddingHorizontal: spacing.md },
  label: { fontFamily: fonts.medium, fontSize: 11, lineHeight: 18, color: colors.textSecondary },
  largeLabel: { fontSize: 13, lineHeight: 24 },
  score: { fontFamily: fonts.semibold, fontSize: 13, lineHeight: 18, color: colors.text },
  largeScore: { fontSize: 17, lineHeight: 24 },
});
