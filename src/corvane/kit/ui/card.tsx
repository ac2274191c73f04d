import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';

import type { DisplayValue } from './display-text';
import { useSideMargins } from './side-margins';
import { StatusBadge } from './status-badge';
import { text } from './styles';

type CardProps = PropsWithChildren<{
  title?: string;
  /** Content beside the title, such as a button. */
  action?: ReactNode;
  /**
   * Reduces the padding at the bottom, for a card that ends with rows, which have their own
   * padding.
   */
  withRows?: boolean;
  style?: StyleProp<ViewStyle>;
}>;

/** A titled box on a detail screen that groups related details of a record. */
export function Card({ title, action, withRows, children, style }: CardProps) {
  return (
    <View style={[styles.card, useSideMargins(), withRows && styles.withRows, style]}>
      {title ? (
        <View style={styles.head}>
          <Text style={styles.heading} role="heading">
            {title}
          </Text>
          {action}
        </View>
      ) : null}
      {children}
    </View>
  );
}

type FieldRowProps = {
  label: string;
  value?: string | number | null;
  /** A status, shown as a badge instead of the value. */
  status?: DisplayValue;
  /** Shows the value larger, for important amounts such as a balance. */
  emphasize?: boolean;
  /** Content to show instead of `value` and `status`. */
  children?: ReactNode;
};

export function FieldRow({ label, value, status, emphasize, children }: FieldRowProps) {
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      {children ||
        (status ? (
          <StatusBadge status={status} />
        ) : (
          <Text
            style={[text.smallName, styles.value, emphasize && styles.emphasized]}
            numberOfLines={2}
          >
            {value ?? '—'}
          </Text>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: spacing.lg,
    marginBottom: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  withRows: { paddingBottom: spacing.xs },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    marginBottom: spacing.xs,
  },
  heading: {
    flex: 1,
    fontFamily: fonts.semibold,
    fontSize: 13,
    lineHeight: 19,
    letterSpacing: 0.5,
    textTransform: 'uppercase',
    color: colors.textMuted,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
    minHeight: 36,
    paddingVertical: spacing.xs,
  },
  label: {
    flexShrink: 0,
    maxWidth: '55%',
    fontFamily: fonts.regular,
    fontSize: 14,
    lineHeight: 20,
    color: colors.textMuted,
  },
  // Lets a long word, such as an email address, wrap instead of overflowing the card.
  value: { flexShrink: 1, minWidth: 0, textAlign: 'right' },
  emphasized: {
    fontFamily: fonts.semibold,
    fontSize: 16,
    lineHeight: 24,
    color: colors.brand,
  },
});
