/*
 * Searches contacts as the user types and hands the tapped one to the caller. `useLookup` runs
 * `findClients` for the search text, and its result holds either contacts or an error message. The
 * label, the list and the empty text are all derived from that one result.
 */
import { useState } from 'react';

import { errorMessage } from '@/core/api/errors';
import { rowsAtHand } from '@/corvane/kit/data/row-source';
import { useLookup } from '@/corvane/kit/data/use-lookup';
import { PickLabel } from '@/corvane/kit/ui/pick-label';
import { PickRow } from '@/corvane/kit/ui/pick-row';
import { PickerSheet } from '@/corvane/kit/ui/picker-sheet';
import { contactDisplayName, contactEmail } from '@/corvane/money/contact-texts';
import { searchContacts } from '@/corvane/records/contacts/api';
import type { Contact } from '@/corvane/records/contacts/contact';

type Props = {
  visible: boolean;
  onClose: () => void;
  /** Called with the tapped contact. The picker stays open until the caller closes it. */
  onSelect: (contact: Contact) => void;
};

/** Lets the user search for an invoice's customer. Lists recent contacts while the search is empty. */
export function ClientPicker({ visible, ...props }: Props) {
  // `Picker` is mounted only while visible, so each opening starts with an empty search.
  return visible && <Picker {...props} />;
}

function Picker({ onClose, onSelect }: Omit<Props, 'visible'>) {
  const [search, setSearch] = useState('');
  const { found, searching } = useLookup(search, findClients, { from: 0, delay: 220 });
  const { contacts = [], error = null } = found ?? {};
  // True before the first result and during later searches. The list's own `loading` looks at
  // `!found` alone, so a later search doesn't put a list that has a result back into its loading
  // state.
  const waits = searching || !found;
  const typed = search.trim() !== '';

  return (
    <PickerSheet
      title="Select contact"
      maxHeight={0.8}
      closesOnTapOutside
      search={search}
      onSearch={setSearch}
      searchPlaceholder="Find a contact"
      searching={waits}
      searchFirst
      chosen={
        error === null && (
          <PickLabel>
            {waits ? 'Searching…' : typed ? `Results (${contacts.length})` : 'Recent'}
          </PickLabel>
        )
      }
      list={{ ...rowsAtHand(contacts), loading: !found, error }}
      empty={typed ? 'No matches' : 'Type to search contacts'}
      emptyIcon="people-outline"
      renderRow={(contact) => (
        <PickRow
          icon="person-outline"
          title={contactDisplayName(contact) || 'Unnamed'}
          subtitle={contactEmail(contact)}
          endIcon="chevron-forward"
          onPress={() => onSelect(contact)}
        />
      )}
      onClose={onClose}
    />
  );
}

type Found = { contacts: Contact[]; error?: string };

/**
 * Returns a failure as a value instead of throwing it, so the message reaches the list the same
 * way contacts do. The error also hides the label, which would otherwise announce "Results (0)"
 * for a search that failed.
 */
async function findClients(q: string): Promise<Found> {
  try {
    return { contacts: await searchContacts(q) };
  } catch (failure) {
    return { contacts: [], error: errorMessage(failure, 'Could not load contacts') };
  }
}
