import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { rowsOf } from '@/core/api/answers';
import { useQuery } from '@/corvane/kit/data/use-query';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { Empty, ErrorView, Loading } from '@/corvane/kit/ui/state-views';
import { text } from '@/corvane/kit/ui/styles';
import type { WorkOrder } from '@/corvane/records/work-orders/work-order';

import { NewWorkOrderModal } from './new-work-order-modal';
import { WorkOrderCard } from './work-order-card';
import { ofOrderPath } from './work-orders-api';

/** Lists an order's work orders, with a button to add one. */
export function WorkOrdersTab({ orderId }: { orderId: string }) {
  const query = useQuery(ofOrderPath(orderId), undefined, rowsOf<WorkOrder>);
  const [creating, setCreating] = useState(false);
  const { data: orders, waiting, error, refreshing, refetch } = query;

  if (waiting) return <Loading label="Loading work orders" />;
  const retry = () => refetch();
  return (
    <>
      <View style={styles.head}>
        <Text style={[text.caption, styles.caption]} role="heading">
          Work Orders
        </Text>
        <Button
          title="Add work order"
          label="Add a work order"
          icon="add"
          compact
          onPress={() => setCreating(true)}
        />
      </View>
      {error !== null && !refreshing && !!orders && <RetryLine message={error} onRetry={retry} />}
      {orders?.map((order) => (
        <WorkOrderCard key={order.id} wo={order} withCreation />
      ))}
      {orders?.length === 0 && <Empty label="No work orders." icon="construct-outline" />}
      {!orders && <ErrorView message={error ?? ''} onRetry={retry} />}
      <NewWorkOrderModal visible={creating} orderId={orderId} onClose={() => setCreating(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.md,
  },
  caption: { flex: 1 },
});
