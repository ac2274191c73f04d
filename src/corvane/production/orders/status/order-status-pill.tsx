import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import { errorMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { listOf } from '@/corvane/kit/data/list-of';
import { useAhead } from '@/corvane/kit/data/use-ahead';
import { useQuery } from '@/corvane/kit/data/use-query';
import { Icon } from '@/corvane/kit/icons/icon';
import { statusStyle } from '@/corvane/kit/theme/status-colors';
import { fonts } from '@/corvane/kit/theme/tokens';
import { SelectSheet } from '@/corvane/kit/ui/select-sheet';
import { uiStyles } from '@/corvane/kit/ui/styles';
import type { OrderStatus } from '@/corvane/records/orders/order';
import { buildOrderPipeline, orderStatusLabel } from '@/corvane/records/orders/order-format';

import { orderPath, selectOrder } from '../order-api';
import type { OrderTabProps } from '../order-tab';
import { changeStatus } from './change-status';
import { isRegressionReasonRejection } from './regression-reason';
import { RegressionReasonSheet, type Unexplained } from './regression-reason-sheet';
import {
  currentStatus,
  isBackwardTransition,
  positionOf,
  resolveStatusPosition,
} from './status-position';

/** The status of an order. A tap changes it; a move back needs a reason. */
export function OrderStatusPill({ order, orderId }: Pick<OrderTabProps, 'order' | 'orderId'>) {
  const [choosing, setChoosing] = useState(false);
  const [unexplained, setUnexplained] = useState<Unexplained | null>(null);
  const { busy, run } = useOneAtATime();
  const [status, setStatus] = useAhead(order.status);
  const all = useQuery(choosing ? 'admin/order-statuses' : null, undefined, listOf<OrderStatus>);
  // Whether it is a step back, the newest status tells: others move the order, too.
  const newest = useQuery(choosing ? orderPath(orderId) : null, undefined, selectOrder);
  const statuses = buildOrderPipeline(all.data ?? []);
  const label = orderStatusLabel(status);
  if (!label) return null;

  const { fg, bg, border } = statusStyle(label, typeof status === 'object' ? status?.color : null);
  const current = newest.data?.order.status ?? status;

  const finish = (target: OrderStatus) => {
    setStatus(target);
    setUnexplained(null);
    setChoosing(false);
  };
  const choose = (id: string) => {
    const target = statuses.find((one) => String(one.id) === id)!;
    const from = resolveStatusPosition(statuses, current);
    if (isBackwardTransition(from, positionOf(target))) return setUnexplained({ target });
    void run(async () => {
      try {
        await changeStatus(orderId, target);
      } catch (failure) {
        const serverError = errorMessage(failure, 'Something went wrong. Please try again.');
        if (isRegressionReasonRejection(failure)) return setUnexplained({ target, serverError });
        return showAlert('Could not update status', serverError);
      }
      finish(target);
    });
  };

  return (
    <>
      <Pressable
        role="button"
        aria-label="Change order status"
        hitSlop={10}
        style={({ pressed }) => [
          styles.pill,
          { backgroundColor: bg, borderColor: border },
          pressed && uiStyles.pressed,
        ]}
        onPress={() => setChoosing(true)}
      >
        <Text style={[styles.label, { color: fg }]} numberOfLines={1}>
          {label}
        </Text>
        <Icon name="chevron-down" size={12} color={fg} />
      </Pressable>
      <SelectSheet
        visible={choosing}
        title="Change Status"
        options={statuses.map(({ id, name, slug }) => ({
          id: String(id),
          label: name || slug || `Status #${id}`,
        }))}
        selectedId={currentStatus(statuses, current)?.id}
        loading={all.waiting || newest.waiting || busy}
        error={all.error}
        onRetry={all.refetch}
        onSelect={choose}
        onClose={() => setChoosing(false)}
      />
      {unexplained && (
        <RegressionReasonSheet
          {...unexplained}
          orderId={orderId}
          fromLabel={orderStatusLabel(current) ?? label}
          onClose={() => setUnexplained(null)}
          onDone={() => finish(unexplained.target)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    // On the narrowest phones the title has its place beside it.
    maxWidth: 176,
    paddingLeft: 8,
    paddingRight: 4,
    paddingVertical: 5,
    borderRadius: 999,
    borderWidth: 1,
  },
  label: {
    flexShrink: 1,
    fontFamily: fonts.medium,
    fontSize: 11,
    lineHeight: 18,
    textTransform: 'capitalize',
  },
});
