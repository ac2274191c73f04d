/*
 * Lists a company's own contacts until two characters are typed, then search results, with a row
 * for adding a new contact at the end. Picking a row and creating a contact both end in `select`,
 * which reduces the record to a `ChosenContact`, hands it over and closes the picker. The text
 * typed in the search becomes the starting name of a new contact.
 */
import { useState } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { getWorkstationId } from '@/core/spaces/active-workstation';
import { listOf } from '@/corvane/kit/data/list-of';
import { rowsAtHand } from '@/corvane/kit/data/row-source';
import { useLookup } from '@/corvane/kit/data/use-lookup';
import { useQuery } from '@/corvane/kit/data/use-query';
import { Button } from '@/corvane/kit/ui/button';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { PickLabel } from '@/corvane/kit/ui/pick-label';
import { PickRow } from '@/corvane/kit/ui/pick-row';
import { PickerSheet } from '@/corvane/kit/ui/picker-sheet';
import { contactDisplayName, contactEmail } from '@/corvane/money/contact-texts';
import {
  contactsPath,
  createContact,
  findContacts,
  whyNoContact,
} from '@/corvane/records/contacts/api';
import type { Contact } from '@/corvane/records/contacts/contact';
import { PersonFields, typedPerson } from '@/corvane/records/contacts/person-fields';

/** The fields of the chosen contact that `onSelect` receives. */
type ChosenContact = {
  id: number;
  name: string;
  lastname: string;
  email: string;
  phone: string;
};

type Props = {
  /**
   * Hiding unmounts the picker, so it opens again with an empty search.
   */
  visible: boolean;
  /** The company whose contacts are listed first, and to which a new contact is added. */
  companyId: number | null;
  onClose: () => void;
  /** Called with the chosen or newly created contact, before the picker closes. */
  onSelect: (contact: ChosenContact) => void;
};

/** Lets the user choose or create the contact that an estimate is for. */
export function CompanyContactPicker({ visible, ...props }: Props) {
  // The key starts the picker afresh for another company, so neither search text nor an open form
  // carries over.
  return visible && <Picker key={props.companyId} {...props} />;
}

/**
 * Three kinds of row, told apart by the property they have: `label`, `contact`, or neither for the
 * add row. The keys 'label' and 'add' can't clash with contact ids, which are numbers.
 */
type Row = { key: string; label: string } | { key: string; contact: Contact } | typeof ADD;
const ADD = { key: 'add', adds: true } as const;

function Picker({ companyId, onClose, onSelect }: Omit<Props, 'visible'>) {
  const [search, setSearch] = useState('');
  const [adding, setAdding] = useState(false);
  const typed = search.trim();
  const own = useQuery(
    companyId === null ? null : contactsPath(companyId),
    undefined,
    listOf<Contact>,
  );
  const { found, searching } = useLookup(search, findContacts, { delay: 280 });

  const select = (contact: Contact) => {
    onSelect(chosen(contact));
    onClose();
  };
  // With one character the company's own contacts stay listed: “a” still shows them, “al” shows
  // results. Spaces around the text don't count.
  const searched = typed.length >= 2;
  // Null means still loading, an empty list means there is nothing to show. If the company's
  // contacts fail to load, the list is empty rather than null, so adding one is still possible.
  const contacts = searched
    ? found
    : companyId === null
      ? []
      : (own.data ?? (own.error ? [] : null));
  // The add row is held back only while the company's own contacts load. During a search it is
  // there even before results arrive.
  const rows: Row[] = [
    ...(contacts ? section(contacts, searched) : []),
    ...(contacts || searched ? [ADD] : []),
  ];

  return (
    <>
      <PickerSheet
        title="Associated contact"
        search={search}
        onSearch={setSearch}
        searchPlaceholder="Search your contacts…"
        searching={searching}
        searchFirst
        list={{ ...rowsAtHand(rows), loading: !contacts && !searched }}
        keyOf={({ key }) => key}
        empty=""
        renderRow={(row) => {
          if ('label' in row) return <PickLabel>{row.label}</PickLabel>;
          if ('contact' in row) {
            const { contact } = row;
            return (
              <PickRow
                icon="person-outline"
                title={contactDisplayName(contact) || `#${contact.id}`}
                subtitle={contactEmail(contact) || contact.phone}
                endIcon="chevron-forward"
                onPress={() => select(contact)}
              />
            );
          }
          // Reached only by the add row, since the other two kinds have returned above.
          return (
            <PickRow
              icon="person-add-outline"
              titleLines={2}
              title={typed ? `Add “${typed}” as a new contact` : 'Add a new contact'}
              onPress={() => setAdding(true)}
            />
          );
        }}
        onClose={onClose}
      />
      {adding && (
        <NewContact
          name={typed}
          companyId={companyId}
          onClose={() => setAdding(false)}
          onCreated={select}
        />
      )}
    </>
  );
}

/**
 * Always starts with a label, even for an empty list, where it says why nothing follows. Three
 * results give “Results (3)” and then three rows.
 */
function section(contacts: Contact[], searched: boolean): Row[] {
  const none = searched ? 'No matches — add them below' : 'No contacts yet for this company';
  const label = searched ? `Results (${contacts.length})` : 'In this company';
  return [
    { key: 'label', label: contacts.length ? label : none },
    ...contacts.map((contact) => ({ key: String(contact.id), contact })),
  ];
}

/**
 * Turns missing values into empty strings, so `onSelect` never has to deal with null. The email
 * may come from the contact's user account.
 */
const chosen = (contact: Contact): ChosenContact => ({
  id: contact.id,
  name: contact.name ?? '',
  lastname: contact.lastname ?? '',
  email: contactEmail(contact) ?? '',
  phone: contact.phone ?? '',
});

type NewContactProps = {
  name: string;
  companyId: number | null;
  onClose: () => void;
  onCreated: (contact: Contact) => void;
};

/**
 * Closing this form returns to the picker beneath it, with the search text still there.
 */
function NewContact({ name, companyId, onClose, onCreated }: NewContactProps) {
  // The place names both the typed text and the company, so it differs for each pair.
  const form = useFormDraft({
    place: `new contact ${name} of company ${companyId}`,
    title: 'New contact',
    start: { name, lastname: '', email: '', phone: '' },
    whyNot: whyNoContact,
    onClose,
  });
  // Name and workstation are checked before `form.save`, so a failed check shows an alert and
  // sends nothing. The workstation is read at the press, not at render, so the current one is
  // used.
  const create = async () => {
    const workstation_id = getWorkstationId();
    if (!form.fields.name.trim()) return showAlert('Name required', 'Enter the contact name.');
    if (!workstation_id) {
      return showAlert(
        'Select a workstation',
        'Pick a store/workstation (top of Home) before adding a contact.',
      );
    }
    await form.save(async (_, isShown) => {
      const person = typedPerson(form.fields);
      // Without a company the contact is created with `company_id` undefined, belonging to the
      // workstation alone.
      const created = await createContact({
        ...person,
        company_id: companyId ?? undefined,
        workstation_id,
        source: 'Manual',
      });
      // Drops the null and undefined fields of the answer, so they can't overwrite what was typed:
      // if “Ann” was entered and the answer has a null name, “Ann” stays. The id comes from the
      // answer alone.
      const known = Object.entries(created).filter(([, value]) => value != null);
      // If the form was closed during the request, the contact exists but isn't selected, so a
      // late answer can't change the estimate.
      if (isShown()) onCreated({ ...person, ...Object.fromEntries(known) } as Contact);
    });
  };
  return (
    <FormSheet {...form.frame} saveLabel="Create & select" onSave={create}>
      <PersonFields text={form.text} />
      <Button title="Back to search" icon="chevron-back" kind="secondary" onPress={form.close} />
    </FormSheet>
  );
}
