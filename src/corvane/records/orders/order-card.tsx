/*
 * Draws one order as a card: customer and status at the top, then the sum, the project manager and
 * the deadline. The texts come from the helpers for customers and order formats, which cope with
 * orders that lack some fields. The card keeps no state, so what it shows depends on its props
 * alone.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { formatMonthDay } from '@/corvane/kit/format/written-dates';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';

import { customerOf, customerPicture } from './customer';
import type { Order, OrderStatus } from './order';
import { formatTimeInStatus, orderStatusLabel } from './order-format';
import { SaleCard, SaleFact, SaleFacts, SaleSum } from './sale-card';

type Props = {
  order: Order;
  /** The statuses that orders pass through, as `buildOrderPipeline` gives them. */
  pipeline?: OrderStatus[];
  /**
   * Should stay the same function between renders: a new one each time makes the memoised card
   * render again.
   */
  onPress?: () => void;
};

/** An order's card. Memoised, because the lists that show it are long. */
export const OrderCard = memo(function OrderCard({ order, pipeline = NONE, onPress }: Props) {
  const { id, status, total, admin, deadline, design_started_at } = order;
  // Empty if unknown, hence the `||` fallbacks below, which `??` would not reach.
  const customer = customerOf(order);
  const statusText = orderStatusLabel(status);
  // Counted from `design_started_at`, not from the last change of status. It is undefined without
  // a usable date, and the line is also left out when the status has no text.
  const age = formatTimeInStatus(design_started_at);

  return (
    <SaleCard label={`Open order #${id}`} onPress={onPress}>
      <View style={styles.head}>
        <Avatar size={36} name={customer || 'Order'} imageUrl={customerPicture(order)} />
        <View style={styles.texts}>
          <Text style={text.name} numberOfLines={2}>
            {customer || 'Unknown customer'}
          </Text>
          <View style={styles.line}>
            <Text style={text.small}>#{id}</Text>
            <View style={styles.status}>
              <StatusBadge
                status={statusText}
                color={typeof status === 'object' ? status?.color : null}
              />
            </View>
          </View>
          {!!statusText && !!age && (
            <View style={styles.age} aria-label={`${age} since first deposit`}>
              <Icon name="time-outline" size={11} color={colors.textTertiary} />
              <Text style={[text.small, styles.ageText]}>{age} since deposit</Text>
            </View>
          )}
        </View>
      </View>
      <SaleSum total={total} status={status} pipeline={pipeline} />
      <SaleFacts manager={admin}>
        <SaleFact caption="Deadline" value={formatMonthDay(deadline)} atEnd />
      </SaleFacts>
    </SaleCard>
  );
});

/**
 * One shared list, so that a card without a pipeline passes the same array on at each render. A
 * literal `[]` as the default would be a new one every time. It may stand below the component
 * because it is read only when a card renders.
 */
const NONE: OrderStatus[] = [];

/**
 * `minWidth: 0` lets the text column become narrower than its content, so long names wrap or
 * shrink beside the avatar.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  texts: { flex: 1, minWidth: 0, gap: spacing.xs },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.sm,
  },
  // The firm chooses the names of its statuses: long ones must shrink to fit.
  status: { flexShrink: 1 },
  age: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 3 },
  ageText: { flexShrink: 1, fontSize: 11 },
});
