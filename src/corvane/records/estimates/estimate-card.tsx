/*
 * Draws an estimate as a pressable card, from the number and status at the top through the
 * customer and the total to the manager and the dates. It fetches nothing and keeps no state. The
 * customer's name and picture, the status label and the layout of the sums come from the helpers
 * that orders use, so a change to those shows here as well.
 */
import { StyleSheet, Text, View } from 'react-native';

import { formatMonthDay } from '@/corvane/kit/format/written-dates';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';
import { customerOf, customerPicture } from '@/corvane/records/orders/customer';
import type { OrderStatus } from '@/corvane/records/orders/order';
import { orderStatusLabel } from '@/corvane/records/orders/order-format';
import { SaleCard, SaleFact, SaleFacts, SaleSum } from '@/corvane/records/orders/sale-card';

import type { Estimate } from './estimate';

type Props = {
  estimate: Estimate;
  /** The statuses that estimates pass through, as `buildPipeline(statuses, 'estimate')` gives them. */
  pipeline?: OrderStatus[];
  onPress?: () => void;
};

export function EstimateCard({ estimate, pipeline = [], onPress }: Props) {
  const { status, total, admin, created_at, sent_at } = estimate;
  const customer = customerOf(estimate);
  // A missing, empty or zero number gives way to the id, so an estimate with id 12 and no number
  // is titled "#12". The accessibility label uses the same title.
  const title = `#${estimate.number || estimate.id}`;

  return (
    <SaleCard label={`Open estimate ${title}`} onPress={onPress}>
      <View style={styles.head}>
        <Text style={[text.name, styles.number]} numberOfLines={1}>
          {title}
        </Text>
        <StatusBadge status={orderStatusLabel(status)} />
      </View>
      <View style={styles.customer}>
        <Avatar size={30} name={customer || 'Estimate'} imageUrl={customerPicture(estimate)} />
        <Text style={[text.smallName, styles.name]} numberOfLines={1}>
          {customer || 'Unknown customer'}
        </Text>
      </View>
      <SaleSum total={total} status={status} pipeline={pipeline} />
      <SaleFacts manager={admin}>
        <SaleFact caption="Created" value={formatMonthDay(created_at)} />
        <SaleFact caption="Sent" value={formatMonthDay(sent_at)} />
      </SaleFacts>
    </SaleCard>
  );
}

/**
 * The number may shrink, so a long one is cut off instead of pushing the status badge out of the
 * row. The customer's name takes the width that the picture leaves.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
  },
  number: { flexShrink: 1 },
  customer: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flex: 1 },
});
