import { Pressable, StyleSheet, Text } from 'react-native';

import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { Icon } from '@/corvane/kit/icons/icon';
import { statusStyle } from '@/corvane/kit/theme/status-colors';
import { fonts } from '@/corvane/kit/theme/tokens';
import { SelectSheet } from '@/corvane/kit/ui/select-sheet';
import { uiStyles } from '@/corvane/kit/ui/styles';
import type { OrderStatus } from '@/corvane/records/orders/order';
import { buildOrderPipeline, orderStatusLabel } from '@/corvane/records/orders/order-format';

import type { OrderTabProps } from '../order-tab';
import { RegressionReasonSheet } from './regression-reason-sheet';
import { currentStatus, resolveStatusPosition } from './status-position';
import { useStatusChange } from './use-status-change';

/** The status of an order. A tap changes it; a move back needs a reason. */
export function OrderStatusPill({
  order: { status },
  orderId,
  refetch,
}: Pick<OrderTabProps, 'order' | 'orderId' | 'refetch'>) {
  const { change, act } = useStatusChange(orderId, refetch);
  const { choosing, explaining, sending } = change;
  const all = useQuery(choosing ? 'admin/order-statuses' : null, undefined, listOf<OrderStatus>);
  const statuses = buildOrderPipeline(all.data ?? []);
  const label = orderStatusLabel(status);
  if (!label) return null;

  const record = typeof status === 'object' ? status : null;
  const { fg, bg, border } = statusStyle(label, record?.color);
  const choose = (id: string) =>
    act({
      type: 'choose',
      target: statuses.find((one) => String(one.id) === id)!,
      from: resolveStatusPosition(statuses, status),
    });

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
        onPress={() => act({ type: 'open' })}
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
        selectedId={record?.id ?? currentStatus(statuses, status)?.id}
        loading={all.waiting || !!sending}
        error={all.error}
        onRetry={all.refetch}
        onSelect={choose}
        onClose={() => act({ type: 'close' })}
      />
      {explaining && (
        <RegressionReasonSheet
          fromLabel={label}
          toLabel={explaining.target.name || explaining.target.slug}
          busy={!!sending}
          serverError={explaining.serverError}
          onCancel={() => act({ type: 'cancel' })}
          onConfirm={(reason) => act({ type: 'explain', reason })}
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
