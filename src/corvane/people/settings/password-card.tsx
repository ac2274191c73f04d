/*
 * Collects the current password and the new one, typed twice, and sends all three in one request.
 * One state object holds them, and `field` ties each input to its key there, so the inputs, the
 * state and the request share the same names. The `busy` flag of `useOneAtATime` reaches the
 * button directly and the inputs through `SavingContext`.
 */
import { useState } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { SavingContext } from '@/core/ui/saving-context';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { Button } from '@/corvane/kit/ui/button';
import { TextField } from '@/corvane/kit/ui/forms/text-field';

import { updateMyPassword } from './api';
import { FieldsCard } from './fields-card';

/**
 * Both the initial state and what the form returns to after a successful change.
 */
const EMPTY = { current_password: '', new_password: '', new_password_confirmation: '' };

/** The form for changing the password. It has no draft: leaving the screen clears its fields. */
export function PasswordCard() {
  const [fields, setFields] = useState(EMPTY);
  const { busy, run } = useOneAtATime();
  const { current_password, new_password, new_password_confirmation } = fields;
  const matches = new_password === new_password_confirmation;
  // Two empty fields also match, so the length check is what rules them out. A new password of 7
  // characters keeps the button disabled even if it is repeated correctly.
  const valid = current_password !== '' && new_password.length >= 8 && matches;

  const update = () =>
    run(async () => {
      const answer = await updateMyPassword(fields);
      if (!answer.ok) return showAlert('Error', answer.error);
      // Reached only on success: after a refusal the typed text stays, so that it can be
      // corrected.
      setFields(EMPTY);
      showAlert('Success', 'Password updated.');
    });
  const field = (name: keyof typeof EMPTY) => ({
    kind: 'password' as const,
    value: fields[name],
    // Builds on the latest state rather than on this render's `fields`, so if two inputs are
    // filled at once, neither change overwrites the other.
    onChangeText: (typed: string) => setFields((now) => ({ ...now, [name]: typed })),
  });

  return (
    <FieldsCard
      title="Change Password"
      button={
        <Button
          title={busy ? 'Saving…' : 'Update password'}
          disabled={!valid}
          busy={busy}
          onPress={() => void update()}
        />
      }
    >
      <SavingContext value={busy}>
        <TextField
          label="Current Password"
          autoComplete="current-password"
          {...field('current_password')}
        />
        <TextField
          label="New Password"
          hint="At least 8 characters."
          autoComplete="new-password"
          {...field('new_password')}
        />
        <TextField
          label="Confirm New Password"
          hint={new_password_confirmation && !matches ? 'Passwords do not match.' : undefined}
          autoComplete="new-password"
          {...field('new_password_confirmation')}
        />
      </SavingContext>
    </FieldsCard>
  );
}
