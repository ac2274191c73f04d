import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { ActionBar } from '@/corvane/kit/ui/action-bar';
import { Button } from '@/corvane/kit/ui/button';
import { SelectSheet } from '@/corvane/kit/ui/select-sheet';
import { WORK_ORDER_STATUSES } from '@/corvane/records/work-orders/work-order';

import type { WorkOrderActions } from './use-work-order-actions';

type Props = {
  status?: string | null;
  actions: WorkOrderActions;
  onEdit: () => void;
};

const STATUSES = WORK_ORDER_STATUSES.map((status) => ({ id: status, label: status }));

/** The buttons that change a work order's status, edit it or delete it. */
export function WorkOrderActionBar({ status, actions, onEdit }: Props) {
  const [choosing, setChoosing] = useState(false);
  const { busy, running, changeStatus, remove } = actions;
  const shown = status || 'Not Started';
  return (
    <>
      <ActionBar>
        <Button
          title={shown}
          label={`Status: ${shown}`}
          icon="chevron-down"
          kind="secondary"
          compact
          style={styles.status}
          busy={running === 'status'}
          disabled={busy}
          onPress={() => setChoosing(true)}
        />
        <Button
          title="Edit"
          kind="secondary"
          compact
          style={styles.button}
          disabled={busy}
          onPress={onEdit}
        />
        <Button
          title="Delete"
          kind="danger"
          compact
          style={styles.button}
          busy={running === 'delete'}
          disabled={busy}
          onPress={remove}
        />
      </ActionBar>
      <SelectSheet
        visible={choosing}
        title="Status"
        options={STATUSES}
        selectedId={status}
        onClose={() => setChoosing(false)}
        onSelect={(chosen) => {
          setChoosing(false);
          void changeStatus(chosen);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  status: { flex: 1, minHeight: 48 },
  button: { minHeight: 48 },
});
