/*
 * Shows the project manager as a button that opens a picker of staff. The chosen id belongs to the
 * caller: it arrives as `managerId` and leaves through `onChange`, and only the open state is kept
 * here. The saved manager can be named without the staff list, because the name is taken from the
 * opportunity.
 */
import { useState } from 'react';

import type { PersonPictures } from '@/core/ui/image-url';
import { rowsIn } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { displayText } from '@/corvane/kit/ui/display-text';
import { FieldButton } from '@/corvane/kit/ui/forms/field-button';
import { FormField } from '@/corvane/kit/ui/forms/form-field';
import { SelectSheet } from '@/corvane/kit/ui/select-sheet';
import type { Opportunity } from '@/corvane/records/opportunities/opportunity';

/** The role id of project managers. */
const PROJECT_MANAGER = 14;

type StaffRow = PersonPictures & {
  person_id: number;
  name?: string | null;
  role_id?: number | string | null;
  role_name?: string | null;
};

type Props = {
  opportunity: Opportunity;
  managerId: number | null;
  onChange: (personId: number) => void;
};

/** An opportunity's project manager. The staff list is refetched each time the picker opens. */
export function ManagerField({ opportunity, managerId, onChange }: Props) {
  const [open, setOpen] = useState(false);
  const staff = useQuery(open ? 'admin/admins/by-workstation' : null, undefined, rowsIn<StaffRow>);
  // `role_id` may be a number or a string, so it is converted first: "14" and 14 both pass, while
  // null becomes 0 and a missing one NaN, and both are dropped. An empty name gives a label such
  // as "Person #8".
  const options = (staff.data ?? [])
    .filter(({ role_id }) => Number(role_id) === PROJECT_MANAGER)
    .map((person) => ({
      id: person.person_id,
      label: person.name || `Person #${person.person_id}`,
      sublabel: person.role_name,
      avatarUrl: personAvatarUrl(person),
      avatarName: person.name,
    }));

  // With 7 saved on the opportunity, 7 shows the name stored there, while a new choice of 9 shows
  // the label found among the options. If that yields no text, as when 9 is not in the list, the
  // button reads "Assigned".
  const shown = () => {
    if (managerId === null) return 'Unassigned';
    const chosen = options.find(({ id }) => id === managerId)?.label;
    const own = opportunity.project_manager ?? opportunity.project_manager_person;
    const isOwn = managerId === opportunity.project_manager_person_id;
    return (isOwn ? displayText(own) : chosen) || 'Assigned';
  };
  return (
    <FormField label="Project manager">
      <FieldButton
        label="Project manager"
        text={shown()}
        placeholder=""
        onPress={() => setOpen(true)}
      />
      <SelectSheet
        visible={open}
        title="Project manager"
        options={options}
        selectedId={managerId}
        loading={staff.waiting}
        error={staff.error}
        onRetry={staff.refetch}
        onClose={() => setOpen(false)}
        onSelect={(id) => {
          setOpen(false);
          onChange(id);
        }}
      />
    </FormField>
  );
}
