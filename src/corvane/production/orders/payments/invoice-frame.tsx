/*
 * Lays out the pieces of an invoice's card: the card with its title and status, titled sections
 * inside it, rows of text with an optional amount, and a strip of buttons. The components keep no
 * state and format nothing, so callers pass amounts as finished strings and nest the parts as
 * children. They share the one style sheet at the end.
 */
import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Card } from '@/corvane/kit/ui/card';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';

type FrameProps = PropsWithChildren<{ title: string; status?: string | null }>;

/** The card around one invoice, headed by the invoice's title and status. */
export const InvoiceFrame = ({ title, status, children }: FrameProps) => (
  <Card>
    <View style={styles.head}>
      <Text style={[text.heading, styles.title]} role="heading" numberOfLines={2}>
        {title}
      </Text>
      <StatusBadge status={status} />
    </View>
    {children}
  </Card>
);

/** A titled section within an invoice's card. */
export const InvoicePart = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.part}>
    <Text style={text.caption}>{title}</Text>
    {children}
  </View>
);

type PartRowProps = {
  title: string;
  detail?: string;
  amount?: string;
  /** The buttons below the row's texts. */
  children?: ReactNode;
};

/**
 * An empty `detail` is left out, and `!!` keeps the bare string from landing directly in a View,
 * which React Native doesn't allow. `amount` is compared with undefined instead, so an empty
 * string still takes its place in the row.
 */
export const PartRow = ({ title, detail, amount, children }: PartRowProps) => (
  <View style={styles.row}>
    <View style={styles.line}>
      <View style={styles.texts}>
        <Text style={text.smallName}>{title}</Text>
        {!!detail && <Text style={text.muted}>{detail}</Text>}
      </View>
      {amount !== undefined && <Text style={text.smallName}>{amount}</Text>}
    </View>
    {children}
  </View>
);

/** An invoice's buttons, wrapped into as many rows as needed. */
export const Actions = ({ children }: PropsWithChildren) => (
  <View style={styles.actions}>{children}</View>
);

/**
 * `flexShrink` lets a long title give way to the status badge, since React Native's default is 0.
 * Likewise `texts` takes the width that the amount leaves, and its `minWidth: 0` lets long texts
 * wrap.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
    marginBottom: spacing.xs,
  },
  title: { flexShrink: 1 },
  part: {
    marginTop: spacing.sm,
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  row: { gap: spacing.sm, paddingVertical: spacing.sm },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, minWidth: 0 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, paddingVertical: spacing.xs },
});
