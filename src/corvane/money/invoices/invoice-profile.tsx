/*
 * Lays out one loaded invoice from top to bottom: summary, client, QuickBooks, line items,
 * receipts and related records. It fetches nothing itself and passes the parts of the answer on to
 * the cards. The same `invoice` and `qb` also go to `InvoiceActions`, so the buttons act on what
 * the user sees.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { isMoneyKnown } from '@/corvane/kit/format/money';
import { fullName } from '@/corvane/kit/format/names';
import { formatDate } from '@/corvane/kit/format/written-dates';
import { Icon } from '@/corvane/kit/icons/icon';
import { useRouter } from '@/corvane/kit/navigation/router';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { Card, FieldRow } from '@/corvane/kit/ui/card';
import { LinkValue } from '@/corvane/kit/ui/link-value';
import { text } from '@/corvane/kit/ui/styles';
import type { InvoiceAnswer } from '@/corvane/records/invoices/read-invoice';

import { InvoiceActions } from './invoice-actions';
import { InvoiceCard } from './invoice-card';
import { itemRows } from './invoice-figures';
import { LineItems } from './line-items';
import { QuickBooksCard } from './quickbooks-card';
import { ReceiptsCard } from './receipts-card';

/** An invoice's details, with the action buttons below. */
export function InvoiceProfile({ invoice, qb }: InvoiceAnswer) {
  const router = useRouter();
  const { client, order_id, created_at, receipts } = invoice;
  // The actions stand outside the `ScrollView`, so they stay in place while the details scroll.
  // The QuickBooks card is left out when `qb` is null, and the order row has no link without an
  // order. `itemRows` chooses between the invoice's own items, its products and its order's items,
  // so `LineItems` gets a single list.
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <InvoiceCard invoice={invoice} />
        {!isMoneyKnown(invoice.total) && <AmountsHidden />}
        <Card title="Client">
          <FieldRow label="Name" value={fullName(client?.name, client?.lastname, '—')} />
          <FieldRow label="Email" value={client?.user?.email || null} />
          <FieldRow label="Phone" value={client?.phone || null} />
        </Card>
        {qb && <QuickBooksCard qb={qb} />}
        <LineItems items={itemRows(invoice)} />
        <ReceiptsCard receipts={receipts ?? []} />
        <Card title="Related">
          <FieldRow label="Order">
            {order_id && (
              <LinkValue
                text={`#${order_id}`}
                label={`Open order ${order_id}`}
                onPress={() => router.push(`/orders/${order_id}`)}
              />
            )}
          </FieldRow>
          <FieldRow label="Created" value={formatDate(created_at)} />
        </Card>
      </ScrollView>
      <InvoiceActions invoice={invoice} qb={qb} />
    </>
  );
}

/**
 * Shown when the total is unknown, right below the card whose total is then a dash. It keeps that
 * dash from being read as nothing to pay.
 */
const AmountsHidden = () => (
  <View style={styles.notice}>
    <Icon name="eye-off-outline" size={18} color={colors.warning} />
    <Text style={[text.detail, styles.noticeText]}>
      Amounts are hidden for your account. A hidden balance is not a zero balance — check with
      someone who has price access before treating this invoice as paid.
    </Text>
  </View>
);

/**
 * `noticeText` takes the width beside the icon, so the long text wraps there instead of running
 * out of the box.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: spacing.xl },
  notice: {
    flexDirection: 'row',
    gap: spacing.sm,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.md,
    padding: spacing.md,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.warning,
    backgroundColor: 'rgba(245,158,11,0.08)',
  },
  noticeText: { flex: 1 },
});
