import { StyleSheet, Text, View } from 'react-native';

import { formatMoneyOrHidden } from '@/corvane/kit/format/money';
import { formatDate } from '@/corvane/kit/format/written-dates';
import { Icon } from '@/corvane/kit/icons/icon';
import { useRouter } from '@/corvane/kit/navigation/router';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { FieldRow } from '@/corvane/kit/ui/card';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';
import type { WorkOrder } from '@/corvane/records/work-orders/work-order';

import { assigneeName, workOrderKey } from './work-order-texts';

type Props = {
  wo: WorkOrder;
  /** Whether to show the creation date, as the list on an order's screen does. */
  withCreation?: boolean;
};

/** A work order in a list. A tap opens it. */
export function WorkOrderCard({ wo, withCreation = false }: Props) {
  const router = useRouter();
  const { id, title, status, estimate_price, employee_admin, department } = wo;
  return (
    <ListCard
      label={`Open work order #${id}`}
      style={styles.card}
      onPress={() =>
        router.push({ pathname: '/work-orders/[id]', params: { id: workOrderKey(wo) } })
      }
    >
      <View style={styles.head}>
        <Text style={[text.muted, styles.number]}>#{id}</Text>
        <StatusBadge status={status || 'Not Started'} />
        {withCreation && <Icon name="chevron-forward" size={18} color={colors.textMuted} />}
      </View>
      {!!title && (
        <Text style={text.name} numberOfLines={2}>
          {title}
        </Text>
      )}
      <View>
        <FieldRow label="Price" value={formatMoneyOrHidden(estimate_price)} />
        <FieldRow label="Assignee" value={assigneeName(employee_admin)} />
        <FieldRow label="Department" value={department || '—'} />
        {!!wo.due_date && <FieldRow label="Deadline" value={formatDate(wo.due_date)} />}
        {withCreation && !!wo.created_at && (
          <FieldRow label="Created" value={formatDate(wo.created_at)} />
        )}
      </View>
      {!withCreation && (
        <View style={styles.foot}>
          <Text style={text.smallName}>View work order</Text>
          <Icon name="chevron-forward" size={16} color={colors.textSecondary} />
        </View>
      )}
    </ListCard>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'column', alignItems: 'stretch', gap: spacing.sm, padding: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  number: { flex: 1 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
});
