import { apiError, httpStatus } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { getWorkstationId } from '@/core/spaces/active-workstation';
import { ChoiceField } from '@/corvane/kit/ui/forms/choice-field';
import { FormFrame } from '@/corvane/kit/ui/forms/form-frame';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';

import { createContact } from './api';
import { CATEGORIAS_CANONICAS } from './categories';
import type { Contact } from './contact';

/** Where contacts come from. Deals have sources of their own. */
const CONTACT_SOURCES = [
  'Website',
  'Facebook Marketplace',
  'Facebook ads',
  'Email',
  'In person',
  'Instagram',
  'Other',
];

type Props = {
  visible: boolean;
  /** A full name goes into the first of the two fields. */
  defaultName?: string;
  defaultEmail?: string;
  onClose: () => void;
  onCreated: (contact: Contact) => void;
};

export function NewContactModal({ visible, ...props }: Props) {
  return visible && <NewContactForm {...props} />;
}

function NewContactForm(props: Omit<Props, 'visible'>) {
  const { defaultName = '', defaultEmail = '', onClose, onCreated } = props;
  const form = useFormDraft(
    'new contact',
    {
      name: defaultName,
      lastname: '',
      email: defaultEmail,
      phone: '',
      category: 'Lead',
      source: null as string | null,
    },
    onClose,
  );
  const { name, lastname, email, phone, category, source } = form.fields;
  // Whom a contact was to be is kept with the rest: the next form may begin with another name.
  const change = (some: Partial<typeof form.fields>) =>
    form.change((now) => ({ name: now.name, email: now.email, ...some }));

  const create = async () => {
    const workstation_id = getWorkstationId();
    if (!name.trim()) return showAlert('Name required', 'Enter the contact name.');
    if (!source) return showAlert('Source required', 'Choose where this contact came from.');
    if (!workstation_id) {
      return showAlert(
        'Select a workstation',
        'Pick a store/workstation (top of Home) before creating a contact.',
      );
    }
    const failure = await form.send(async () => {
      const contact = await createContact({
        name: name.trim(),
        lastname: lastname.trim() || null,
        email: email.trim() || null,
        phone: phone.trim() || null,
        category,
        source,
        workstation_id,
      });
      if (!form.isShown()) return;
      onCreated(contact);
      onClose();
    });
    if (failure) showAlert('Could not create contact', reasonOf(failure));
  };

  return (
    <FormFrame
      title="New contact"
      saveLabel="Create contact"
      saving={form.sending}
      onSave={create}
      onClose={form.close}
    >
      <TextField
        label="First name"
        required
        autoFocus
        value={name}
        onChangeText={(text) => change({ name: text })}
      />
      <TextField
        label="Last name"
        value={lastname}
        onChangeText={(text) => change({ lastname: text })}
      />
      <TextField
        label="Email"
        keyboardType="email-address"
        autoCapitalize="none"
        value={email}
        onChangeText={(text) => change({ email: text })}
      />
      <TextField
        label="Phone"
        keyboardType="phone-pad"
        value={phone}
        onChangeText={(text) => change({ phone: text })}
      />
      <ChoiceField
        label="Category"
        options={CATEGORIAS_CANONICAS}
        value={category}
        onChange={(chosen) => change({ category: chosen })}
      />
      <ChoiceField
        label="Source"
        required
        options={CONTACT_SOURCES}
        value={source}
        onChange={(chosen) => change({ source: chosen })}
      />
    </FormFrame>
  );
}

function reasonOf(failure: unknown): string {
  const denied = httpStatus(failure) === 403;
  return apiError(
    failure,
    denied ? "You don't have permission to create contacts." : 'Please try again.',
  );
}
