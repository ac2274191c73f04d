import { showAlert } from '@/core/device/dialogs';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import type { Contact } from '@/corvane/records/contacts/contact';
import type { ContactChanges } from '@/corvane/records/contacts/contact-record';

type Props = {
  contact: Contact;
  /** Stores what was written. */
  change: (fields: ContactChanges) => Promise<void>;
  onClose: () => void;
};

/** Mount it when it opens: it begins with the contact as they are then. */
export function EditContactModal({ contact, change, onClose }: Props) {
  const form = useFormDraft({
    place: `contact ${contact.id}`,
    title: 'Edit contact',
    start: {
      name: contact.name ?? '',
      lastname: contact.lastname ?? '',
      email: contact.email ?? '',
      phone: contact.phone ?? '',
    },
    whyNot: 'The contact could not be updated. Try again.',
    onClose,
  });

  const save = async () => {
    if (!form.fields.name.trim()) {
      return showAlert('Missing name', 'The contact needs at least a first name.');
    }
    await form.save(({ name, lastname, email, phone }) =>
      change({
        name: name.trim(),
        lastname: lastname.trim() || null,
        email: email.trim() || null,
        phone: phone.trim() || null,
      }),
    );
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
