/*
 * Edits a staff member or creates a new one from a single draft. The draft starts from the
 * member's stored values or from an empty form, and gets a record to read and write only when a
 * member is being edited. Saving first checks the required fields, then stores the member,
 * workstations and phone number in separate requests. If creation succeeds but a later request
 * fails, the draft remembers the stored member, so that the next save completes them.
 */
import { useState } from 'react';

import { ChoiceField } from '@/corvane/kit/ui/forms/choice-field';
import { FieldPair } from '@/corvane/kit/ui/forms/field-pair';
import { FormSection } from '@/corvane/kit/ui/forms/form-section';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { SelectField } from '@/corvane/kit/ui/forms/select-field';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { roleTitle } from '@/corvane/people/roles/role';
import { useRoles } from '@/corvane/people/roles/use-roles';

import { numberIdOf } from './api';
import type { TeamMember } from './member';
import { NumberField } from './number-field';
import { createMember, memberRecord, type CreatedMember } from './save-member';
import { SOCIAL_SITES } from './social-sites';
import { useNumbersFor } from './use-team';
import { EMPTY_USER_FORM, missingIn, valuesOf, type MemberFields } from './user-form-values';
import { WorkstationsField } from './workstations-field';

type Props = {
  /** The staff member to edit. Null creates a new one. */
  user: TeamMember | null;
  onClose: () => void;
};

/** The form for creating or editing a staff member. Mount it only while it is open. */
export function UserForm({ user, onClose }: Props) {
  const numbers = useNumbersFor(user?.id);
  // Undefined until the numbers have loaded, which makes a save skip the phone number. Null is
  // different: it says that the member has no number, and saving it releases any number they hold
  // by then.
  const held = user && numbers.data ? numberIdOf(user.id, numbers.data) : undefined;
  const form = useFormDraft<MemberFields & { created?: CreatedMember }>({
    place: user ? `team member ${user.id}` : 'new team member',
    title: user ? 'Edit User' : 'New User',
    start: user ? { ...valuesOf(user), numberId: held } : EMPTY_USER_FORM,
    record: user && memberRecord(user.id),
    whyNot: 'Failed to save user',
    onClose,
  });
  const { error: failure } = form.frame;
  // `created` is bookkeeping for retries and is split off here, because payloadOf passes on the
  // fields it doesn't know and would send it along.
  const { created, ...fields } = form.fields;
  // False once a first attempt has stored the member. From then on the password is optional and
  // the button says Save instead of Create.
  const isNew = !user && !created;
  const roles = useRoles();
  // Holds back the message about missing fields until the first attempt to save. After that it
  // follows each edit, since `missing` is worked out on every render.
  const [checked, setChecked] = useState(false);
  const missing = missingIn(fields, isNew);

  const save = async () => {
    setChecked(true);
    if (missing) return;
    // Starts from the member of an earlier attempt, if there is one. createMember replaces it
    // through the callback as soon as the new member is stored, before it sends the workstations,
    // so the value is set even if that request fails.
    let stored = created;
    const result = await form.save(() =>
      createMember(fields, created, (member) => (stored = member)),
    );
    // Puts the stored member in the draft for the next attempt. If the name is still 'Noor' and
    // only the e-mail was corrected, createMember then updates that member instead of creating a
    // second one.
    if (result.failure && stored) form.set('created', stored);
  };

  return (
    <FormSheet
      {...form.frame}
      error={(checked && missing) || (failure && created ? `${failure}\n${CREATED}` : failure)}
      withCancel
      saveLabel={isNew ? 'Create' : 'Save'}
      onSave={save}
    >
      <FormSection title="Personal Information">
        <FieldPair>
          <TextField
            label="First Name"
            required
            kind="name"
            placeholder="First name"
            {...form.text('name')}
          />
          <TextField
            label="Last Name"
            kind="name"
            placeholder="Last name"
            {...form.text('lastname')}
          />
        </FieldPair>
        <TextField
          label="Email"
          required
          kind="email"
          placeholder="name@example.com"
          {...form.text('email')}
        />
        <TextField
          label="Password"
          required={isNew}
          kind="password"
          placeholder={isNew ? 'Password' : 'Leave blank to keep current'}
          autoComplete="new-password"
          {...form.text('password')}
        />
        <TextField label="Hourly Pay" kind="money" {...form.text('hourly_pay')} />
      </FormSection>
      <FormSection title="Contact">
        <TextField label="Phone" kind="phone" placeholder="Phone number" {...form.text('phone')} />
      </FormSection>
      <FormSection title="Social Links">
        {SOCIAL_SITES.map(({ label, field, address }) => (
          <TextField
            key={field}
            label={label}
            kind="link"
            placeholder={`${address}...`}
            {...form.text(field)}
          />
        ))}
      </FormSection>
      <FormSection title="Role & Access">
        <SelectField
          label="Role"
          title="Select Role"
          placeholder="Select role…"
          options={(roles.data ?? []).map((role) => ({ id: role.id, label: roleTitle(role) }))}
          loading={roles.waiting}
          error={roles.error}
          onRetry={() => roles.refetch()}
          value={fields.rol_id}
          onChange={(role) => form.set('rol_id', String(role))}
        />
        <WorkstationsField {...form.field('workstations')} />
        {user && <NumberField numbers={numbers} {...form.field('numberId')} />}
        <ChoiceField
          label="Status"
          options={Object.keys(STATUSES)}
          value={labelOf(STATUSES, fields.status)}
          onChange={(label) => form.set('status', STATUSES[label]!)}
        />
      </FormSection>
      <FormSection title="Settings">
        <ChoiceField
          label="Corvane | Link"
          options={Object.keys(LINK)}
          value={labelOf(LINK, fields.corvane_link)}
          onChange={(label) => form.set('corvane_link', LINK[label]!)}
        />
      </FormSection>
    </FormSheet>
  );
}

const CREATED = 'The user is there already. Save again to add what is missing.';

/**
 * The keys are the labels on screen and the values are what is stored. The options are taken from
 * these keys, so looking up a selected label always finds a value. A stored status of '3' matches
 * neither, and no option is shown as selected.
 */
const STATUSES: Record<string, string> = { Active: '1', Inactive: '2' };
const LINK: Record<string, string> = { Active: 'active', Inactive: 'inactive' };

/**
 * The label of the selected option. Null if the stored value isn't one of the options; it is then
 * kept until the user selects one.
 */
const labelOf = (choices: Record<string, string>, value: string) =>
  Object.keys(choices).find((label) => choices[label] === value) ?? null;
