/*
 * Shows the receipts behind one dashboard figure, with their total and number above the list. The
 * metric, title, workstation and dates come from the route, so the screen can load without the
 * dashboard's state. One fetch feeds both the list and the summary, which adds up the amounts on
 * the device. The month's name is derived from the start date instead of being passed separately.
 */
import { StyleSheet, Text, View } from 'react-native';

import { httpStatus } from '@/core/api/errors';
import { FittedText } from '@/core/device/fitted-text';
import { sumOf } from '@/core/format/cents';
import { useRouteTexts } from '@/core/navigation/route-params';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import { MONEY_HIDDEN, money } from '@/corvane/kit/format/money';
import { counted } from '@/corvane/kit/format/words';
import { formatDate } from '@/corvane/kit/format/written-dates';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { text } from '@/corvane/kit/ui/styles';

import { fetchMetricDetail, type MetricReceipt } from './dashboard-api';
import { monthLabelOf } from './month-range';

/** Lists the payments that make up a dashboard figure, for the month that the dashboard showed. */
export function MetricDetailScreen() {
  // Each parameter may be missing from the address, so all have defaults. An empty startDate gives
  // no month name, because its year reads as 0, and the summary then leaves that line out.
  const { metric = '', title = 'Details', ...period } = useRouteTexts();
  const { workstationId = '', startDate = '', endDate = '' } = period;
  // The key repeats each value that the request depends on. One left out would let two different
  // periods or workstations share the same receipts.
  const receipts = useFetched(
    ['metric detail', metric, workstationId, startDate, endDate],
    () => fetchMetricDetail(metric, { workstationId, startDate, endDate }),
    whyNoReceipts,
  );
  return (
    <Screen>
      <ScreenHeader title={title} fallbackHref="/dashboard" />
      <RowList
        list={rowsOfQuery(receipts)}
        keyOf={(receipt) => receipt.receipt_id}
        loading="Loading receipts…"
        empty="No receipts in this period."
        emptyIcon="receipt-outline"
        header={<Summary period={monthLabelOf(startDate)} receipts={receipts.data} />}
        headerStays
        bottomSpace={spacing.xxl}
        renderRow={(receipt) => <ReceiptRow receipt={receipt} />}
      />
    </Screen>
  );
}

/**
 * A refused request gets its own text because trying again wouldn't help; other failures share a
 * general one.
 */
const whyNoReceipts = (failure: unknown) =>
  httpStatus(failure) === 403
    ? "You don't have access to this data."
    : 'Could not load these receipts.';

/**
 * The period is undefined if the start date names no month, and receipts is null until there is
 * data.
 */
type SummaryProps = { period: string | undefined; receipts: MetricReceipt[] | null };

function Summary({ period, receipts }: SummaryProps) {
  // Show no total until the payments have loaded: $0 would claim that nothing was paid.
  const total = receipts ? money(sumOf(receipts.map(({ amount }) => amount))) : MONEY_HIDDEN;
  // An empty list is truthy and counts as loaded, so a month without payments still gets a total
  // and a count. With null there is no count, and the total is MONEY_HIDDEN.
  return (
    <View style={styles.summary}>
      {period && <Text style={styles.period}>{period}</Text>}
      <FittedText style={styles.total}>{total}</FittedText>
      {receipts && <Text style={text.muted}>{counted(receipts.length, 'receipt')}</Text>}
    </View>
  );
}

function ReceiptRow({ receipt }: { receipt: MetricReceipt }) {
  // These fields may be null or absent in the answer, so each has a fallback where it is shown.
  // The name uses || and not ??, so that an empty name also becomes a dash.
  const { client_name, order_id, status, amount, paid_at } = receipt;
  // Order 12 with status "paid" gives "Order #12 · paid", and without a status "Order #12 · —".
  // Without an order, the status stands alone, or "No order" if that is missing too. The loose
  // comparison catches null and undefined but keeps an order id of 0.
  const about = order_id == null ? (status ?? 'No order') : `Order #${order_id} · ${status ?? '—'}`;
  return (
    <ListCard>
      <View style={styles.what}>
        <Text style={text.name} numberOfLines={1}>
          {client_name || '—'}
        </Text>
        <Text style={text.muted} numberOfLines={1}>
          {about}
        </Text>
      </View>
      <View style={styles.paid}>
        <Text style={text.name}>{money(amount)}</Text>
        <Text style={text.muted}>{formatDate(paid_at)}</Text>
      </View>
    </ListCard>
  );
}

/**
 * The left column takes the free width, and minWidth 0 lets a long client name be cut off instead
 * of pushing the amount out of the card.
 */
const styles = StyleSheet.create({
  summary: { alignItems: 'center', padding: spacing.lg, paddingTop: spacing.sm },
  period: {
    fontFamily: fonts.medium,
    fontSize: 12,
    lineHeight: 18,
    letterSpacing: 1,
    textTransform: 'uppercase',
    color: colors.textMuted,
  },
  total: {
    maxWidth: '100%',
    fontFamily: fonts.semibold,
    fontSize: 36,
    lineHeight: 52,
    color: colors.text,
  },
  what: { flex: 1, minWidth: 0 },
  paid: { alignItems: 'flex-end' },
});
