/*
 * Collects a new contact in a sheet and creates it through `createContact`. `useFormDraft` holds
 * the typed values and supplies the props that connect the fields and the sheet to them. On
 * saving, `create` checks the name, the source and the workstation in that order and stops with an
 * alert at the first one missing. Only then does `form.save` run the request, and after a success
 * the sheet closes and the caller receives the contact.
 */
import { showAlert } from '@/core/device/dialogs';
import { getWorkstationId } from '@/core/spaces/active-workstation';
import { ChoiceField } from '@/corvane/kit/ui/forms/choice-field';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';

import { createContact, whyNoContact } from './api';
import { CATEGORIAS_CANONICAS } from './categories';
import type { Contact } from './contact';
import { PersonFields, typedPerson } from './person-fields';

/** The options for where a contact came from. Opportunities have a different list. */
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
  /** The initial text of the field "First name". A full name isn't split between the two name fields. */
  defaultName?: string;
  defaultEmail?: string;
  onClose: () => void;
  onCreated: (contact: Contact) => void;
};

/**
 * The form is mounted only while visible, so its hooks start anew at each opening and pick up the
 * default name and email given then.
 */
export function NewContactModal({ visible, ...props }: Props) {
  return visible && <NewContactForm {...props} />;
}

function NewContactForm(props: Omit<Props, 'visible'>) {
  const { defaultName = '', defaultEmail = '', onClose, onCreated } = props;
  // The place keeps drafts apart by their defaults, so what was typed for one person isn't offered
  // for another. Changing its format would leave drafts kept under the old one unfound.
  const form = useFormDraft({
    place: `new contact ${defaultName} ${defaultEmail}`,
    title: 'New contact',
    start: {
      name: defaultName,
      lastname: '',
      email: defaultEmail,
      phone: '',
      category: 'Lead',
      source: null as string | null,
    },
    whyNot: whyNoContact,
    onClose,
  });

  const create = async () => {
    const { name, category, source } = form.fields;
    const workstation_id = getWorkstationId();
    if (!name.trim()) return showAlert('Name required', 'Enter the contact name.');
    if (!source) return showAlert('Source required', 'Choose where this contact came from.');
    if (!workstation_id) {
      return showAlert(
        'Select a workstation',
        'Pick a store/workstation (top of Home) before creating a contact.',
      );
    }
    // Assigned in `make` and read in the callback after it, which relies on `form.save` running
    // the callback only once `make` has succeeded.
    let contact: Contact;
    const make = async () => {
      const said = { ...typedPerson(form.fields), category, source, workstation_id };
      contact = await createContact(said);
    };
    await form.save(make, () => {
      onClose();
      onCreated(contact);
    });
  };

  return (
    <FormSheet {...form.frame} saveLabel="Create contact" onSave={create}>
      <PersonFields text={form.text} />
      <ChoiceField label="Category" options={CATEGORIAS_CANONICAS} {...form.field('category')} />
      <ChoiceField label="Source" required options={CONTACT_SOURCES} {...form.field('source')} />
    </FormSheet>
  );
}
