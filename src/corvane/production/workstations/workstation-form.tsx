/*
 * Edits a workstation as a draft that starts from the given record and is written back through
 * `storedWorkstation`. The draft hook supplies the field bindings, the frame of the sheet and the
 * save step. This component adds the check for required fields, which must pass before anything is
 * sent.
 */
import { useState } from 'react';

import { ChoiceField } from '@/corvane/kit/ui/forms/choice-field';
import { FieldPair } from '@/corvane/kit/ui/forms/field-pair';
import { FormSection } from '@/corvane/kit/ui/forms/form-section';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';

import { storedWorkstation } from './api';
import type { WorkstationRecord } from './workstation-record';
import { missingIn, statusOf } from './workstation-values';

type Props = { workstation: WorkstationRecord; onClose: () => void };

/** The form that edits a store or factory. Mount it only while it is open. */
export function WorkstationForm({ workstation, onClose }: Props) {
  // `place` contains the id, so drafts of different workstations have different names.
  const form = useFormDraft({
    place: `workstation ${workstation.id}`,
    title: 'Edit Workstation',
    start: workstation,
    record: storedWorkstation(workstation.id),
    whyNot: 'Failed to save workstation',
    onClose,
  });
  // Turns true at the first attempt to save, so the user sees no complaint about required fields
  // before that.
  const [checked, setChecked] = useState(false);
  // Worked out on every render, so after a failed attempt the message follows the input and goes
  // away once both fields are filled.
  const missing = missingIn(form.fields);

  const save = async () => {
    // Must come before the check, since otherwise a blocked save would show no reason.
    setChecked(true);
    if (!missing) await form.save();
  };

  // `error` stands after the spread so that it overrides the frame's own. A missing field takes
  // precedence over a failed save. For the status, only "1" shows as Active. A record without a
  // status also does, because `statusOf` gives "1" for it, and picking an option stores "1" or
  // "2".
  return (
    <FormSheet
      {...form.frame}
      error={(checked && missing) || form.frame.error}
      withCancel
      onSave={save}
    >
      <TextField
        label="Company Name"
        required
        kind="name"
        placeholder="Company name"
        {...form.text('company_name')}
      />
      <TextField
        label="Company Email"
        required
        kind="email"
        placeholder="store@example.com"
        {...form.text('company_email')}
      />
      <TextField
        label="Company Phone"
        kind="phone"
        placeholder="Phone number"
        {...form.text('company_phone')}
      />
      <FormSection title="Address">
        <TextField
          label="Street"
          kind="name"
          placeholder="Street address"
          {...form.text('address_one')}
        />
        <TextField
          label="Suite / Unit"
          kind="name"
          placeholder="Suite, unit, etc."
          {...form.text('address_two')}
        />
        <FieldPair>
          <TextField label="City" kind="name" placeholder="City" {...form.text('city')} />
          <TextField label="State" kind="name" placeholder="State" {...form.text('state')} />
        </FieldPair>
        <TextField
          label="Zip Code"
          placeholder="Zip code"
          keyboardType="number-pad"
          {...form.text('zip_code')}
        />
      </FormSection>
      <FormSection title="Other">
        <TextField
          label="Website"
          kind="link"
          placeholder="https://www.example.com"
          {...form.text('website')}
        />
        <TextField
          label="Timezone"
          kind="code"
          placeholder="America/Phoenix"
          {...form.text('timezone')}
        />
        <ChoiceField
          label="Status"
          options={['Active', 'Inactive']}
          value={statusOf(form.fields) === '1' ? 'Active' : 'Inactive'}
          onChange={(status) => form.set('status', status === 'Active' ? '1' : '2')}
        />
      </FormSection>
    </FormSheet>
  );
}
