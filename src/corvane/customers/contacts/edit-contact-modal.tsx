import { showAlert } from '@/core/device/dialogs';
import { FormFrame } from '@/corvane/kit/ui/forms/form-frame';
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
  const form = useFormDraft(
    `contact ${contact.id}`,
    {
      name: contact.name ?? '',
      lastname: contact.lastname ?? '',
      email: contact.email ?? '',
      phone: contact.phone ?? '',
    },
    onClose,
  );
  const { name, lastname, email, phone } = form.fields;

  const save = async () => {
    if (!name.trim()) {
      return showAlert('Missing name', 'The contact needs at least a first name.');
    }
    const failure = await form.send(async () => {
      await change({
        name: name.trim(),
        lastname: lastname.trim() || null,
        email: email.trim() || null,
        phone: phone.trim() || null,
      });
      if (form.isShown()) onClose();
    });
    if (failure) showAlert('Could not save', 'The contact could not be updated. Try again.');
  };

  return (
    <FormFrame
      title="Edit contact"
      saveLabel="Save"
      cancelLabel="Cancel"
      saving={form.sending}
      onSave={save}
      onClose={form.close}
    >
      <TextField
        label="First name"
        placeholder="First name"
        autoCapitalize="words"
        value={name}
        onChangeText={(text) => form.change({ name: text })}
      />
      <TextField
        label="Last name"
        placeholder="Last name"
        autoCapitalize="words"
        value={lastname}
        onChangeText={(text) => form.change({ lastname: text })}
      />
      <TextField
        label="Email"
        placeholder="name@example.com"
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        value={email}
        onChangeText={(text) => form.change({ email: text })}
      />
      <TextField
        label="Phone"
        placeholder="(312) 555-0100"
        keyboardType="phone-pad"
        value={phone}
        onChangeText={(text) => form.change({ phone: text })}
      />
    </FormFrame>
  );
}
