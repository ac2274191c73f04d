/*
 * Lets the user change a contact's names, email and phone in a form sheet. `useFormDraft` holds
 * the field values, starting from the contact, and supplies the props for the sheet and for each
 * text field. Saving goes through a check of the first name before the draft itself is saved.
 */
import { showAlert } from '@/core/device/dialogs';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import type { Contact } from '@/corvane/records/contacts/contact';
import { contactRecord } from '@/corvane/records/contacts/contact-record';

type Props = { contact: Contact; onClose: () => void };

export function EditContactModal({ contact, onClose }: Props) {
  const form = useFormDraft({
    place: `contact ${contact.id}`,
    title: 'Edit contact',
    start: contact,
    record: contactRecord(contact.id),
    whyNot: 'The contact could not be updated. Try again.',
    onClose,
  });

  const save = async () => {
    // A name of only spaces counts as missing. The return keeps the draft from being saved, so the
    // input stays for the user to complete.
    if (!form.fields.name?.trim()) {
      return showAlert('Missing name', 'The contact needs at least a first name.');
    }
    // The last name, email and phone may be empty, as no check here covers them.
    await form.save();
  };

  return (
    <FormSheet {...form.frame} withCancel onSave={save}>
      <TextField label="First name" kind="name" placeholder="First name" {...form.text('name')} />
      <TextField label="Last name" kind="name" placeholder="Last name" {...form.text('lastname')} />
      <TextField
        label="Email"
        kind="email"
        placeholder="name@example.com"
        {...form.text('email')}
      />
      <TextField label="Phone" kind="phone" placeholder="(312) 555-0100" {...form.text('phone')} />
    </FormSheet>
  );
}
