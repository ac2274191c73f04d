import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { text } from '@/corvane/kit/ui/styles';
import type { WorkOrder } from '@/corvane/records/work-orders/work-order';

import type { WorkOrderActions } from './use-work-order-actions';
import { WorkOrderAssigneePicker } from './work-order-assignee-picker';
import { assigneeName } from './work-order-texts';

type Props = { order: WorkOrder; actions: WorkOrderActions };

/** A work order's assignee, and the actions to change them. */
export function WorkOrderAssignee({ order, actions }: Props) {
  const [choosing, setChoosing] = useState(false);
  const person = order.employee_admin?.id ? order.employee_admin : null;
  const { busy, running, take, assign, unassign } = actions;
  return (
    <Card title="Assignee">
      {person ? (
        <View style={styles.person}>
          <Avatar
            size={44}
            name={person.name}
            lastname={person.lastname}
            imageUrl={personAvatarUrl(person)}
          />
          <View style={styles.texts}>
            <Text style={text.name} numberOfLines={2}>
              {assigneeName(person)}
            </Text>
            {!!person.email && (
              <Text style={text.muted} numberOfLines={1}>
                {person.email}
              </Text>
            )}
          </View>
        </View>
      ) : (
        <Text style={text.muted}>No assignee yet.</Text>
      )}
      <View style={styles.buttons}>
        <Button
          title={person ? 'Reassign' : 'Assign'}
          kind="secondary"
          compact
          style={styles.button}
          busy={running === 'assign'}
          disabled={busy}
          onPress={() => setChoosing(true)}
        />
        {person && (
          <Button
            title="Unassign"
            kind="secondary"
            compact
            style={styles.button}
            disabled={busy}
            onPress={unassign}
          />
        )}
      </View>
      {!person && (
        <Button
          title="Accept this work order"
          icon="checkmark"
          busy={running === 'accept'}
          disabled={busy}
          style={styles.accept}
          onPress={take}
        />
      )}
      <WorkOrderAssigneePicker
        visible={choosing}
        workstationId={order.workstation_id ?? null}
        selectedId={person?.id ?? null}
        onClose={() => setChoosing(false)}
        onSelect={(chosen) => void assign(chosen)}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, minWidth: 0 },
  buttons: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.md },
  button: { flex: 1, minHeight: 44 },
  accept: { marginTop: spacing.sm },
});
