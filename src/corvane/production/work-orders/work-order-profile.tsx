import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';
import { RecordTabs, useRecordTab } from '@/corvane/kit/ui/record-tabs';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';
import type { WorkOrder } from '@/corvane/records/work-orders/work-order';

import { useWorkOrderActions } from './use-work-order-actions';
import { WorkOrderActionBar } from './work-order-action-bar';
import { WorkOrderAssignee } from './work-order-assignee';
import { WorkOrderDocuments } from './work-order-documents';
import { WorkOrderAddress, WorkOrderFacts } from './work-order-facts';
import { WorkOrderFormModal } from './work-order-form-modal';

const TABS = [
  { key: 'profile', label: 'Profile' },
  { key: 'documents', label: 'Documents' },
] as const;

export function WorkOrderProfile({ order }: { order: WorkOrder }) {
  const [tab, setTab] = useRecordTab(TABS);
  const [editing, setEditing] = useState(false);
  const actions = useWorkOrderActions(order.id);
  const orderId = order.order?.id ?? order.order_id ?? null;
  return (
    <>
      <RecordTabs tabs={TABS} activeKey={tab} onChange={setTab} head={<Head order={order} />}>
        {tab === 'profile' ? (
          <>
            <WorkOrderFacts order={order} />
            <WorkOrderAssignee order={order} actions={actions} />
            <WorkOrderAddress site={order.order?.location} orderId={orderId} />
          </>
        ) : (
          <WorkOrderDocuments orderId={orderId} />
        )}
      </RecordTabs>
      {tab === 'profile' && (
        <WorkOrderActionBar
          status={order.status}
          actions={actions}
          onEdit={() => setEditing(true)}
        />
      )}
      <WorkOrderFormModal visible={editing} workOrder={order} onClose={() => setEditing(false)} />
    </>
  );
}

/** Shows the customer, or the work order's title if there is none. */
function Head({ order: { id, title, order, department, status } }: { order: WorkOrder }) {
  const customer = order?.client?.name;
  const details = customer ? order.company?.name : department || 'No department';
  return (
    <View style={styles.head}>
      <View style={styles.texts}>
        <Text style={text.title} role="heading" numberOfLines={2}>
          {customer || title || `Work Order #${id}`}
        </Text>
        {!!details && (
          <Text style={text.detail} numberOfLines={2}>
            {details}
          </Text>
        )}
      </View>
      <View style={styles.status}>
        <StatusBadge status={status || 'Not Started'} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.xs,
    paddingBottom: spacing.sm,
  },
  texts: { flex: 1, minWidth: 0 },
  // Aligns the status with the first line of the title.
  status: { paddingTop: 5 },
});
