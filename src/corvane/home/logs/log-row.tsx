import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { text } from '@/corvane/kit/ui/styles';

type Props = {
  /** An icon or a coloured bar at the start of the row. */
  mark: ReactNode;
  title: string;
  details: string;
  problem?: string | null;
  /** The action or delivery status, at the end of the row. */
  state: string | null | undefined;
  color: string;
};

/** A row of the audit log or the notification log. */
export function LogRow({ mark, title, details, problem, state, color }: Props) {
  return (
    <View style={styles.row}>
      {mark}
      <View style={styles.texts}>
        <Text style={text.smallName} numberOfLines={1}>
          {title}
        </Text>
        <Text style={styles.details} numberOfLines={1}>
          {details}
        </Text>
        {!!problem && (
          <Text style={[styles.details, styles.problem]} numberOfLines={1}>
            {problem}
          </Text>
        )}
      </View>
      <Text style={[styles.state, { color }]} numberOfLines={1}>
        {state || '—'}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 64,
    marginHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.borderSubtle,
  },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  details: { fontFamily: fonts.regular, fontSize: 12, lineHeight: 18, color: colors.textTertiary },
  problem: { color: colors.danger },
  state: {
    maxWidth: '35%',
    fontFamily: fonts.medium,
    fontSize: 12,
    lineHeight: 18,
    textTransform: 'capitalize',
  },
});
