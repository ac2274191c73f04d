import { useQuery } from '@tanstack/react-query';
import { StyleSheet, Text, View } from 'react-native';

import { httpStatus } from '@/core/api/errors';
import { FittedText } from '@/core/device/fitted-text';
import { useRouteTexts } from '@/core/navigation/route-params';
import { MONEY_HIDDEN, money, numberOf } from '@/corvane/kit/format/money';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { text } from '@/corvane/kit/ui/styles';
import { formatDate } from '@/corvane/records/orders/order-format';

import { fetchMetricDetail, type MetricReceipt } from './dashboard-api';
import { monthLabelOf } from './month-range';

/** The receipts behind a store's figure, for the month that the dashboard showed. */
export function MetricDetailScreen() {
  const { metric = '', title = 'Details', ...period } = useRouteTexts();
  const { workstationId = '', startDate = '', endDate = '' } = period;
  const sent = { workstationId, startDate, endDate };
  const { data, error, isLoading, isFetching, refetch } = useQuery({
    queryKey: ['metricDetail', metric, sent],
    queryFn: () => fetchMetricDetail(metric, sent),
    gcTime: 0,
    retry: false,
  });

  const list = {
    items: data ?? [],
    loading: isLoading,
    refreshing: isFetching && !isLoading,
    error: error && errorText(error),
    refresh: () => void refetch(),
  };
  return (
    <Screen>
      <ScreenHeader title={title} fallbackHref="/dashboard" />
      <RowList
        list={list}
        keyOf={(receipt) => receipt.receipt_id}
        loading="Loading receipts…"
        empty="No receipts in this period."
        emptyIcon="receipt-outline"
        header={<Summary period={monthLabelOf(startDate)} receipts={data} />}
        headerStays
        bottomSpace={spacing.xxl}
        renderRow={(receipt) => <ReceiptRow receipt={receipt} />}
      />
    </Screen>
  );
}

const errorText = (failure: unknown) =>
  httpStatus(failure) === 403
    ? "You don't have access to this data."
    : 'Could not load these receipts.';

function Summary({ period, receipts }: { period?: string; receipts?: MetricReceipt[] }) {
  const total = receipts?.reduce((sum, { amount }) => sum + numberOf(amount), 0);
  // Nothing was paid only once the server says so.
  const shown = total === undefined ? MONEY_HIDDEN : money(total);
  return (
    <View style={styles.summary}>
      {period && <Text style={styles.period}>{period}</Text>}
      <FittedText style={styles.total}>{shown}</FittedText>
      {receipts && (
        <Text style={text.muted}>
          {`${receipts.length} receipt${receipts.length === 1 ? '' : 's'}`}
        </Text>
      )}
    </View>
  );
}

function ReceiptRow({ receipt }: { receipt: MetricReceipt }) {
  const { client_name, order_id, status, amount, paid_at } = receipt;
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

const styles = StyleSheet.create({
  summary: { alignItems: 'center', padding: spacing.lg, paddingTop: spacing.sm },
  period: {
    fontFamily: fonts.medium,
    fontSize: 12,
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
