/*
 * Collects a name and a group and creates a role from them. The draft holds the field values and
 * supplies the sheet's frame, while the name is checked here, before the draft's save is called.
 */
import { useState } from 'react';

import { ChoiceField } from '@/corvane/kit/ui/forms/choice-field';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';

import { createRole } from './api';

/** The form for a new role, which starts without permissions. Mount it only while it is open. */
export function RoleForm({ onClose }: { onClose: () => void }) {
  const form = useFormDraft({
    place: 'new role',
    title: 'New Role',
    start: { name: '', group: 'Admin' },
    whyNot: 'Failed to save role',
    onClose,
  });
  // Set by the first press on Create, so a missing name isn't reported before the user has tried
  // to save. From then on the message follows the typing and goes once the name has a non-blank
  // character.
  const [checked, setChecked] = useState(false);
  const name = form.fields.name.trim();

  const save = async () => {
    setChecked(true);
    if (!name) return;
    // The trimmed name is sent, not the typed one. The group becomes 'client' for "Client" and
    // null for "Admin".
    await form.save(({ group }) => createRole(name, group === 'Client' ? 'client' : null));
  };

  return (
    <FormSheet
      {...form.frame}
      error={checked && !name ? 'Role name is required' : form.frame.error}
      withCancel
      saveLabel="Create"
      onSave={save}
    >
      <TextField
        label="Role Name"
        required
        kind="name"
        placeholder="Role name"
        {...form.text('name')}
      />
      <ChoiceField label="Group" options={['Admin', 'Client']} {...form.field('group')} />
    </FormSheet>
  );
}
