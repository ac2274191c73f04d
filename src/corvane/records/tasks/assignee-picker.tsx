import { useState } from 'react';

import { listOf, rowsIn } from '@/corvane/kit/data/list-of';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { toggled } from '@/corvane/kit/data/toggled';
import { useQuery } from '@/corvane/kit/data/use-query';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { colors } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { Button } from '@/corvane/kit/ui/button';
import { PickRow } from '@/corvane/kit/ui/pick-row';
import { PickerSheet } from '@/corvane/kit/ui/picker-sheet';

import { assignablePath } from './api';
import { matchingPeople, roleOf, withRoles, type StaffRow } from './assignees';
import { personName, type TeamMember } from './task';

type Props = {
  visible: boolean;
  /** The workstation whose staff is listed. */
  workstationId: number | null;
  selectedIds: number[];
  onClose: () => void;
  /** Called with the selected ids, and with the records of the selected people who are on the list. */
  onConfirm: (ids: number[], people: TeamMember[]) => void;
};

/** Lets the user choose a task's assignees. The selection starts as `selectedIds` on each opening. */
export function AssigneePicker({ visible, ...props }: Props) {
  return visible && <Picker key={props.workstationId} {...props} />;
}

function Picker({ workstationId, selectedIds, onClose, onConfirm }: Omit<Props, 'visible'>) {
  const [selection, setSelection] = useState(selectedIds);
  const [search, setSearch] = useState('');
  const some = workstationId !== null;
  const members = useQuery(
    some ? assignablePath(workstationId) : null,
    undefined,
    listOf<TeamMember>,
  );
  // This query only adds the people's roles. If it fails, they are listed without a role.
  const staff = useQuery(
    some ? 'admin/admins/by-workstation' : null,
    { workstation_id: workstationId },
    rowsIn<StaffRow>,
  );

  const loaded = rowsOfQuery(members);
  const people = withRoles(loaded.items, staff.data ?? []);
  const list = {
    ...loaded,
    items: staff.waiting ? [] : matchingPeople(people, search),
    loading: loaded.loading || (staff.waiting && loaded.error === null),
  };
  const nobody = search ? 'No matches.' : 'No one available to assign.';

  const done = () => {
    // If the list isn't loaded, `people` is empty: confirming would remove all assignees.
    if (people.length > 0 && !staff.waiting) {
      onConfirm(
        selection,
        people.filter(({ id }) => selection.includes(id)),
      );
    }
    onClose();
  };

  return (
    <PickerSheet
      title="Assign people"
      search={search}
      onSearch={setSearch}
      searchPlaceholder="Search by name or role…"
      list={list}
      empty={some ? nobody : 'No workstation selected.'}
      emptyIcon="people-outline"
      onClose={onClose}
      footer={
        <Button
          title={selection.length > 0 ? `Done · ${selection.length} selected` : 'Done'}
          onPress={done}
        />
      }
      renderRow={(person) => (
        <PickRow
          picture={
            <Avatar
              name={person.name}
              lastname={person.lastname}
              imageUrl={personAvatarUrl(person)}
              size={38}
            />
          }
          title={personName(person)}
          subtitle={roleOf(person) || person.workstation_name?.trim()}
          subtitleColor={roleOf(person) ? colors.success : undefined}
          chosen={selection.includes(person.id)}
          onPress={() => setSelection(toggled(selection, person.id))}
        />
      )}
    />
  );
}
