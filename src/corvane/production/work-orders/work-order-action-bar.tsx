import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';

import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { ActionBar } from '@/corvane/kit/ui/action-bar';
import { Button } from '@/corvane/kit/ui/button';
import { SelectSheet } from '@/corvane/kit/ui/select-sheet';
import { text } from '@/corvane/kit/ui/styles';
import { WORK_ORDER_STATUSES } from '@/corvane/records/work-orders/work-order';

import type { WorkOrderActions } from './use-work-order-actions';

type Props = {
  status?: string | null;
  actions: WorkOrderActions;
  onEdit: () => void;
};

const STATUSES = WORK_ORDER_STATUSES.map((status) => ({ id: status, label: status }));

/** What else can be done to a work order, and why the last thing wasn't. */
export function WorkOrderActionBar({ status, actions, onEdit }: Props) {
  const [choosing, setChoosing] = useState(false);
  const { rests, running, error, changeStatus, remove } = actions;
  const shown = status || 'Not Started';
  return (
    <>
      {error !== null && (
        <Text style={[text.detail, styles.error]} role="alert" accessibilityLiveRegion="assertive">
          {error}
        </Text>
      )}
      <ActionBar>
        <Button
          title={shown}
          label={`Status: ${shown}`}
          icon="chevron-down"
          kind="secondary"
          compact
          style={styles.status}
          busy={running === 'status'}
          disabled={rests}
          onPress={() => setChoosing(true)}
        />
        <Button
          title="Edit"
          kind="secondary"
          compact
          style={styles.button}
          disabled={rests}
          onPress={onEdit}
        />
        <Button
          title="Delete"
          kind="danger"
          compact
          style={styles.button}
          busy={running === 'delete'}
          disabled={rests}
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
  error: { padding: spacing.lg, paddingBottom: spacing.sm, color: colors.danger },
  status: { flex: 1, minHeight: 48 },
  button: { minHeight: 48 },
});
