/*
 * Shows who manages an order, lets the user pick someone else and sends that choice to the server.
 * ProjectManager reports only the tap and ProjectManagerSheet only the chosen id, so the component
 * that renders them has to keep the open state and call changeProjectManager. The sheet's
 * candidates come from a query whose response managerOptions turns into options.
 */
import { StyleSheet, Text, View } from 'react-native';

import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { useQuery } from '@/corvane/kit/data/use-query';
import { fullName } from '@/corvane/kit/format/names';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { Button } from '@/corvane/kit/ui/button';
import { SelectSheet } from '@/corvane/kit/ui/select-sheet';
import { text } from '@/corvane/kit/ui/styles';
import type { Order } from '@/corvane/records/orders/order';

import { managerOptions } from './manager-options';
import { changeOrder } from '../order-api';
import { candidatesPath } from '../team/team-api';

type Props = { manager: Order['admin']; busy: boolean; onChange: () => void };

/** Shows an order's project manager, with a button to change them. */
export function ProjectManager({ manager, busy, onChange }: Props) {
  // The empty string stands for a missing name, and the checks below rely on it: it hides the
  // avatar, mutes the text and brings up 'Unassigned'.
  const name = fullName(manager?.name, manager?.lastname, '');
  return (
    <View style={styles.block}>
      <Text style={text.caption}>Project manager</Text>
      <View style={styles.row}>
        {name !== '' && (
          <Avatar
            name={manager?.name}
            lastname={manager?.lastname}
            imageUrl={personAvatarUrl(manager)}
            size={36}
          />
        )}
        <Text style={[name ? text.name : text.muted, styles.name]} numberOfLines={1}>
          {name || 'Unassigned'}
        </Text>
        <Button
          title="Change"
          label="Change project manager"
          kind="secondary"
          compact
          busy={busy}
          onPress={onChange}
        />
      </View>
    </View>
  );
}

type SheetProps = {
  visible: boolean;
  orderId: string;
  managerId?: number;
  busy: boolean;
  onSelect: (personId: number) => void;
  onClose: () => void;
};

/** Picks the project manager. The candidates are refetched each time the sheet opens. */
export function ProjectManagerSheet({ visible, orderId, managerId, busy, ...props }: SheetProps) {
  // The path is null while the sheet is hidden. Until the candidates arrive, the options are an
  // empty list and people.waiting keeps the sheet in its loading state.
  const people = useQuery(visible ? candidatesPath(orderId) : null, undefined, managerOptions);
  return (
    <SelectSheet
      visible={visible}
      title="Change Project Manager"
      options={people.data ?? []}
      selectedId={managerId}
      loading={busy || people.waiting}
      error={people.error}
      onRetry={() => people.refetch()}
      {...props}
    />
  );
}

/**
 * Gives changeOrder the request and a test that recognises an order which already has the chosen
 * manager. Number() keeps that test right even if the id is text at run time, since '5' === 5 is
 * false. An order without a manager never passes.
 */
export const changeProjectManager = (orderId: string, personId: number) =>
  changeOrder(
    orderId,
    () => api.put(path`admin/order/${orderId}/project-manager`, { person_id: Number(personId) }),
    ({ admin }) => admin?.id === Number(personId),
  );

const styles = StyleSheet.create({
  block: { gap: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 36 },
  name: { flex: 1 },
});
