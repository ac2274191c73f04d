import { StyleSheet, Text } from 'react-native';

import { formatMoneyOrHidden } from '@/corvane/kit/format/money';
import { formatDate } from '@/corvane/kit/format/written-dates';
import { Icon } from '@/corvane/kit/icons/icon';
import { useRouter } from '@/corvane/kit/navigation/router';
import { colors } from '@/corvane/kit/theme/tokens';
import { Card, FieldRow } from '@/corvane/kit/ui/card';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { text } from '@/corvane/kit/ui/styles';
import type { OrderSite } from '@/corvane/records/orders/order';
import type { WorkOrder } from '@/corvane/records/work-orders/work-order';

export function WorkOrderFacts({ order }: { order: WorkOrder }) {
  const { id, title, description, estimate_price, department, status, payment_status } = order;
  return (
    <>
      <Card title="Work Order">
        <FieldRow label="ID" value={`#${id}`} />
        {!!title && <FieldRow label="Title" value={title} />}
        <FieldRow label="Estimate price" value={formatMoneyOrHidden(estimate_price)} emphasize />
        <FieldRow label="Department" value={department || '—'} />
        <FieldRow label="Status" status={status || 'Not Started'} />
        {!!payment_status && <FieldRow label="Payment" value={payment_status} />}
        {!!order.due_date && <FieldRow label="Due date" value={formatDate(order.due_date)} />}
      </Card>
      {!!description && (
        <Card title="Description">
          <Text style={text.body}>{description}</Text>
        </Card>
      )}
    </>
  );
}

type AddressProps = { site?: OrderSite | null; orderId: number | string | null };

/** The address of a work order's order, and a link to that order. */
export function WorkOrderAddress({ site, orderId }: AddressProps) {
  const router = useRouter();
  return (
    <>
      <Card title="Address">
        {site ? (
          <>
            <FieldRow label="Street" value={site.street || '—'} />
            <FieldRow label="City" value={site.city || '—'} />
            <FieldRow label="State" value={site.state || '—'} />
            <FieldRow label="ZIP" value={site.zipcode || '—'} />
          </>
        ) : (
          <Text style={text.muted}>No address available.</Text>
        )}
      </Card>
      {!!orderId && (
        <ListCard onPress={() => router.push(`/orders/${orderId}`)}>
          <Icon name="cube-outline" size={18} color={colors.textSecondary} />
          <Text style={[text.name, styles.link]}>Open linked order #{orderId}</Text>
          <Icon name="chevron-forward" size={18} color={colors.textMuted} />
        </ListCard>
      )}
    </>
  );
}

const styles = StyleSheet.create({ link: { flex: 1 } });
