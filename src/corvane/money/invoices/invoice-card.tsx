/*
 * Draws an invoice's summary as a card that can be tapped only if the caller passes a handler. The
 * label, paid share and foot figures are worked out in `invoice-figures`, and this code decides
 * what to leave out and which color the status gets. A missing status or an unknown share drops
 * its part of the card, while an unknown total still keeps its line.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { textOf } from '@/core/api/answers';
import { FittedText } from '@/core/device/fitted-text';
import { formatMoneyOrHidden } from '@/corvane/kit/format/money';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { useSideMargins } from '@/corvane/kit/ui/side-margins';
import { text } from '@/corvane/kit/ui/styles';
import type { Invoice } from '@/corvane/records/invoices/invoice';

import { invoiceFigures, invoiceLabel, invoiceStatusKey, paidShare } from './invoice-figures';

/**
 * Compared with the result of `invoiceStatusKey`, so entries must consist of lowercase letters
 * only. "Past Due" and "past_due" both arrive as "pastdue", and an entry with a space or
 * underscore would never match.
 */
const ALARMING = ['pastdue', 'overdue', 'void', 'cancelled', 'canceled'];

type Props = {
  invoice: Invoice;
  /** Opens the invoice. Without it, as on the invoice's own screen, the card can't be tapped. */
  onPress?: () => void;
};

/** An invoice's summary card: number, status, customer, total, and how much is paid. */
export function InvoiceCard({ invoice, onPress }: Props) {
  const margins = useSideMargins();
  const { client, total } = invoice;
  const status = textOf(invoice.invoice_status);
  const label = invoiceLabel(invoice);
  // Null means unknown and hides the bar. A share of 0 is a real answer and still draws an empty
  // bar with "0%", so the check below compares with null instead of testing for truthiness. With a
  // total of 200, 50 paid and no percentage given, the share is 25 and the fill takes 25% of the
  // track.
  const share = paidShare(invoice);
  // Without `onPress` the role and label are undefined too, so the card isn't announced as a
  // button. Later styles win: `margins` can replace the card's own side margins, and the pressed
  // colors replace the normal ones.
  return (
    <Pressable
      role={onPress && 'button'}
      aria-label={onPress && `Open invoice ${label}`}
      disabled={!onPress}
      style={({ pressed }) => [styles.card, margins, pressed && styles.pressed]}
      onPress={onPress}
    >
      <View style={styles.top}>
        <Text style={styles.number} numberOfLines={1}>
          {label}
        </Text>
        {status ? (
          <Text style={[styles.status, { color: statusColor(status) }]} numberOfLines={1}>
            {status}
          </Text>
        ) : null}
      </View>
      <Text style={[text.body, styles.customer]} numberOfLines={1}>
        {client?.name || 'Unknown customer'}
      </Text>
      <Text style={styles.total}>{formatMoneyOrHidden(total)}</Text>
      {share !== null && (
        <View style={styles.share}>
          <View style={styles.track}>
            <View style={[styles.fill, { width: `${share}%` }]} />
          </View>
          <Text style={styles.percent}>{share}%</Text>
        </View>
      )}
      <View style={styles.figures}>
        {invoiceFigures(invoice).map(([name, value]) => (
          <View key={name} style={styles.figure}>
            <Text style={styles.figureName}>{name}</Text>
            <FittedText style={styles.figureValue}>{value}</FittedText>
          </View>
        ))}
      </View>
    </Pressable>
  );
}

function statusColor(status: string): string {
  const key = invoiceStatusKey(status);
  if (ALARMING.includes(key)) return colors.danger;
  // A status that isn't in the list is never an error. It is drawn in white, a little dimmer than
  // "paid".
  return `rgba(255,255,255,${key === 'paid' ? 0.85 : 0.7})`;
}

/**
 * `number` and `status` may both shrink, so a long text is cut off instead of pushing the other
 * out of the row. `track` hides its overflow to give the square-cornered `fill` rounded ends.
 */
const styles = StyleSheet.create({
  card: {
    gap: spacing.xs,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.md,
    padding: spacing.lg,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  pressed: { borderColor: colors.brand, backgroundColor: colors.surface3 },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
  },
  number: {
    flexShrink: 1,
    fontFamily: fonts.semibold,
    fontSize: 16,
    lineHeight: 24,
    color: colors.text,
  },
  status: {
    flexShrink: 1,
    paddingHorizontal: spacing.sm,
    paddingVertical: 2,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.border,
    fontFamily: fonts.medium,
    fontSize: 12,
    lineHeight: 18,
    textTransform: 'capitalize',
  },
  customer: { color: colors.textSecondary },
  total: { fontFamily: fonts.semibold, fontSize: 22, lineHeight: 32, color: colors.text },
  share: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  track: {
    flex: 1,
    height: 4,
    overflow: 'hidden',
    borderRadius: 2,
    backgroundColor: colors.borderSubtle,
  },
  fill: { height: 4, backgroundColor: colors.text },
  percent: { fontFamily: fonts.medium, fontSize: 12, lineHeight: 18, color: colors.textSecondary },
  figures: {
    flexDirection: 'row',
    gap: spacing.md,
    marginTop: spacing.sm,
    paddingTop: spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.borderSubtle,
  },
  figure: { flex: 1, gap: 2 },
  figureName: {
    fontFamily: fonts.medium,
    fontSize: 11,
    lineHeight: 16,
    letterSpacing: 0.5,
    textTransform: 'uppercase',
    color: colors.textMuted,
  },
  figureValue: { fontFamily: fonts.medium, fontSize: 14, lineHeight: 21, color: colors.text },
});
