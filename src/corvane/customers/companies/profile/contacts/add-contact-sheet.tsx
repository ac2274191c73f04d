/*
 * Lets the user attach a person to a company in two ways: pick one from a search, or fill in a
 * form. The inner sheet owns the search text and decides which view is open, and the text typed so
 * far becomes the first name in the form. Picking links an existing contact, while the form
 * creates one that already carries the company's id. Going back to the search hides the form
 * without discarding it.
 */
import { useState } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { rowsAtHand } from '@/corvane/kit/data/row-source';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { useLookup } from '@/corvane/kit/data/use-lookup';
import { fullName } from '@/corvane/kit/format/names';
import { Button } from '@/corvane/kit/ui/button';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { PickRow } from '@/corvane/kit/ui/pick-row';
import { PickerSheet } from '@/corvane/kit/ui/picker-sheet';
import { createContact, findContacts } from '@/corvane/records/contacts/api';
import type { Contact } from '@/corvane/records/contacts/contact';
import { PersonFields, typedPerson } from '@/corvane/records/contacts/person-fields';

import { linkContact } from './company-contacts-api';

type Props = {
  visible: boolean;
  companyId: number;
  companyName?: string | null;
  onClose: () => void;
};

/** A sheet to link an existing contact to a company, or to create a new one. */
export function AddContactSheet({ visible, ...props }: Props) {
  // Hiding unmounts the whole sheet, so the search text and the chosen view start afresh at the
  // next opening.
  return visible && <Sheet {...props} />;
}

type SheetProps = Omit<Props, 'visible'>;

function Sheet(props: SheetProps) {
  const [search, setSearch] = useState('');
  const [creating, setCreating] = useState(false);
  // Undefined means that the form was never opened. An empty string is different: it comes from
  // pressing the button without a search text, and still mounts the form.
  const [firstName, setFirstName] = useState<string>();
  const create = () => {
    // This text is also the form's key. Returning with the same text finds the earlier draft,
    // while going from "Ann" to "Anna" mounts a new form that starts with "Anna".
    setFirstName(search.trim());
    setCreating(true);
  };
  return (
    <>
      {!creating && (
        <ContactSearch {...props} search={search} onSearch={setSearch} onCreate={create} />
      )}
      {/* The form stays mounted after "Back to search", so its draft lasts until the sheet closes. */}
      {firstName !== undefined && (
        <NewContact
          key={firstName}
          {...props}
          visible={creating}
          firstName={firstName}
          onBack={() => setCreating(false)}
        />
      )}
    </>
  );
}

type SearchProps = SheetProps & {
  search: string;
  onSearch: (text: string) => void;
  onCreate: () => void;
};

function ContactSearch(props: SearchProps) {
  const { companyId, companyName, search, onSearch, onCreate, onClose } = props;
  const { found, searching } = useLookup(search, findContacts);
  const { busy, run } = useJobs(`new contact of company ${companyId}`, companyName || 'Company');
  const typed = search.trim();

  // The sheet closes only if run reports success. After a failure it stays open with the search
  // intact, so another try is one tap away.
  const link = async ({ id }: Contact) => {
    // Only the request is wrapped here; it starts when run calls it.
    const send = () => linkContact(companyId, id);
    const whyNot = 'Could not link this contact.';
    if (await run(`link ${id}`, send, 'Failed', { whyNot })) onClose();
  };

  return (
    <PickerSheet
      title="Add contact"
      search={search}
      onSearch={onSearch}
      searchPlaceholder="Search your contacts…"
      searching={searching}
      searchFirst
      list={rowsAtHand(found ?? [])}
      empty={
        typed.length >= 2 && !searching
          ? 'No contacts found — add one manually below'
          : 'Type to search your contacts'
      }
      emptyIcon="people-outline"
      renderRow={(contact) => (
        <PickRow
          icon="person"
          title={fullName(contact.name, contact.lastname, 'Unnamed contact')}
          subtitle={contact.email}
          endIcon="add"
          disabled={busy}
          onPress={() => void link(contact)}
        />
      )}
      footer={
        <Button
          title={typed ? `Add “${typed}” manually` : 'Add a new contact manually'}
          icon="person-add-outline"
          kind="secondary"
          onPress={onCreate}
        />
      }
      onClose={onClose}
    />
  );
}

/**
 * Unlike the search, the form takes visible, because it can be mounted while hidden.
 */
type NewProps = Props & { firstName: string; onBack: () => void };

function NewContact({ visible, companyId, firstName, onBack, onClose }: NewProps) {
  const form = useFormDraft({
    place: `new contact ${firstName} of company ${companyId}`,
    title: 'New contact',
    start: { name: firstName, lastname: '', email: '', phone: '' },
    whyNot: 'Could not create contact. Please try again.',
    forgetsOnLeave: true,
    onClose,
  });
  // This return must stay below useFormDraft: hooks have to run on every render, and the draft is
  // kept by that call while the form is hidden.
  if (!visible) return null;

  const create = () => {
    // A name of spaces only is refused before anything is sent, since it is trimmed for this
    // check.
    if (!form.fields.name.trim()) return showAlert('Name required', 'Enter the contact name.');
    // The typed fields are spread first, so company_id and source can't be overridden by them.
    return form.save((person) =>
      createContact({
        ...typedPerson(person),
        company_id: companyId,
        source: 'Manual',
      }),
    );
  };

  return (
    <FormSheet {...form.frame} saveLabel="Create & add" onSave={create}>
      <PersonFields text={form.text} />
      <Button title="Back to search" icon="chevron-back" kind="secondary" onPress={onBack} />
    </FormSheet>
  );
}
