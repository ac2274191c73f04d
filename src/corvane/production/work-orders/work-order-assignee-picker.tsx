import { listOf } from '@/corvane/kit/data/list-of';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useQuery } from '@/corvane/kit/data/use-query';
import { fullName } from '@/corvane/kit/format/names';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { PickRow } from '@/corvane/kit/ui/pick-row';
import { PickerSheet } from '@/corvane/kit/ui/picker-sheet';
import { isSelected } from '@/corvane/kit/ui/select-options';
import { assignablePath } from '@/corvane/records/tasks/api';
import type { TeamMember } from '@/corvane/records/tasks/task';

type Props = {
  visible: boolean;
  /** The work order's workstation, whose staff is listed. */
  workstationId: number | null;
  selectedId: number | null;
  onClose: () => void;
  /** Called with the chosen person's id, or with null to unassign the work order. */
  onSelect: (personId: number | null) => void;
};

/** Lets the user pick a work order's assignee. */
export function WorkOrderAssigneePicker(props: Props) {
  const { visible, workstationId, selectedId, onClose, onSelect } = props;
  const members = useQuery(
    visible && workstationId ? assignablePath(workstationId) : null,
    undefined,
    listOf<TeamMember>,
  );
  const list = rowsOfQuery(members);
  const choose = (personId: number | null) => {
    onSelect(personId);
    onClose();
  };
  return (
    <PickerSheet
      visible={visible}
      title="Assign to"
      closesOnTapOutside
      list={list}
      loading="Loading members…"
      empty="No members available"
      emptyIcon="people-outline"
      more={
        list.items.length > 0 && (
          <PickRow
            icon="person-remove"
            title="Unassigned"
            selected={selectedId === null}
            onPress={() => choose(null)}
          />
        )
      }
      renderRow={(person) => (
        <PickRow
          picture={
            <Avatar
              size={36}
              name={person.name}
              lastname={person.lastname}
              imageUrl={personAvatarUrl(person)}
            />
          }
          title={fullName(person.name, person.lastname, `Member #${person.id}`)}
          subtitle={person.email}
          selected={isSelected(person.id, selectedId)}
          onPress={() => choose(Number(person.id))}
        />
      )}
      onClose={onClose}
    />
  );
}
