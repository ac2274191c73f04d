/*
 * Shows a sheet in which the user picks guests from the staff or the clients, invites a typed
 * email address, or creates a contact and adds it. The selection belongs to the parent: a tap
 * builds a new array for `onChange`, and the rows, chips and count follow from the array that
 * comes back. The tab decides what fills the list: staff are filtered here, while the search for
 * clients goes to the server, which answers in pages. Whether someone is already chosen depends on
 * the key alone.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { isEmail } from '@/core/format/email';
import { listOf, rowsIn } from '@/corvane/kit/data/list-of';
import { searchedRows, type RowSource } from '@/corvane/kit/data/row-source';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { useQuery } from '@/corvane/kit/data/use-query';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import type { ChatUser } from '@/corvane/kit/messaging/records';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { Button } from '@/corvane/kit/ui/button';
import { PickRow } from '@/corvane/kit/ui/pick-row';
import { PickerSheet } from '@/corvane/kit/ui/picker-sheet';
import { RemovableChip } from '@/corvane/kit/ui/removable-chip';
import { Segmented } from '@/corvane/kit/ui/segmented';
import type { Contact } from '@/corvane/records/contacts/contact';
import { NewContactModal } from '@/corvane/records/contacts/new-contact-modal';

import {
  clientAttendee,
  externalAttendee,
  teamAttendees,
  withoutAttendee,
  type Attendee,
} from './attendee';

type Props = {
  visible: boolean;
  onClose: () => void;
  selected: Attendee[];
  /** Called with the new selection each time a guest is added or removed. */
  onChange: (attendees: Attendee[]) => void;
};

/**
 * The keys are also the values of `segment`. Without `as const` they would widen to `string` and
 * no longer fit its type.
 */
const SEGMENTS = [
  { key: 'team', label: 'Team' },
  { key: 'client', label: 'Clients' },
] as const;

/** Lets the user choose an event's guests. Keeps the chosen tab and the search text while closed. */
export function AttendeePicker({ visible, onClose, selected, onChange }: Props) {
  const [segment, setSegment] = useState<'team' | 'client'>('team');
  const [search, setSearch] = useState('');
  const [adding, setAdding] = useState(false);
  // The search field keeps the spaces that the user types. The client search, the invitation and
  // the new contact use this trimmed text.
  const typed = search.trim();
  const clients = segment === 'client';

  // The staff request doesn't carry the search text, since `teamAttendees` filters the loaded rows
  // on each render.
  const users = useQuery(visible ? 'admin/chat/users' : null, undefined, rowsIn<ChatUser>);
  const contacts = usePaginatedList(
    visible && clients ? 'admin/contacts' : null,
    { search: typed || null },
    listOf<Contact>,
  );
  // Gives the staff the same shape as the paginated clients, so that one sheet can show either.
  const team: RowSource<Attendee> = {
    items: teamAttendees(users.data ?? [], search),
    loading: users.waiting,
    refreshing: users.refreshing,
    error: null,
    refresh: () => users.refetch(),
  };
  // The source is spread first, so that the guests made from the contacts replace the raw contacts
  // in `items`.
  const list = clients
    ? { ...searchedRows(contacts), items: contacts.items.map(clientAttendee) }
    : team;

  // Compares keys because ids can repeat between kinds: 'team:7' and 'client:7' are two guests.
  const isSelected = ({ key }: Attendee) => selected.some((one) => one.key === key);
  // Appends without looking for a duplicate. The list rows check `isSelected` before they call it,
  // and the invitation is hidden once its guest is in the selection.
  const add = (attendee: Attendee) => onChange([...selected, attendee]);
  const remove = ({ key }: Attendee) => onChange(withoutAttendee(selected, key));
  const invited = externalAttendee(typed);

  return (
    <>
      <PickerSheet
        visible={visible}
        title="Add guests"
        closesOnTapOutside
        head={<Segmented options={SEGMENTS} value={segment} onChange={setSegment} />}
        search={search}
        onSearch={setSearch}
        searchPlaceholder={`Search ${clients ? 'clients' : 'team'} or type an email`}
        chosen={selected.length > 0 && <Guests guests={selected} onRemove={remove} />}
        list={list}
        keyOf={({ key }) => key}
        empty={clients && typed ? 'No clients found.' : 'Type to search.'}
        emptyIcon="people-outline"
        more={
          !list.loading && (
            <>
              {invited && !isSelected(invited) && (
                <PickRow
                  icon="mail-outline"
                  title={`Invite ${typed}`}
                  onPress={() => add(invited)}
                />
              )}
              {clients && (
                <PickRow
                  icon="person-add-outline"
                  titleLines={2}
                  title={typed ? `Add "${typed}" as a new contact` : 'Add a new contact'}
                  subtitle="Create it and add as a guest"
                  endIcon="chevron-forward"
                  onPress={() => setAdding(true)}
                />
              )}
            </>
          )
        }
        renderRow={(attendee) => (
          <PickRow
            picture={
              <Avatar
                name={attendee.name}
                imageUrl={personAvatarUrl({ image_path: attendee.imageUrl })}
                size={36}
              />
            }
            title={attendee.name}
            subtitle={attendee.email}
            chosen={isSelected(attendee)}
            onPress={() => (isSelected(attendee) ? remove(attendee) : add(attendee))}
          />
        )}
        footer={
          <Button
            title={selected.length > 0 ? `Done (${selected.length})` : 'Done'}
            onPress={onClose}
          />
        }
        onClose={onClose}
      />
      <NewContactModal
        visible={adding}
        defaultName={isEmail(typed) ? '' : typed}
        defaultEmail={isEmail(typed) ? typed : ''}
        onClose={() => setAdding(false)}
        onCreated={(contact) => {
          // The null has to come after the spread to replace the image that `clientAttendee` takes
          // from the contact.
          add({ ...clientAttendee(contact), imageUrl: null });
          // An empty search also takes away the invitation for the address that has just become a
          // contact.
          setSearch('');
        }}
      />
    </>
  );
}

type GuestsProps = { guests: Attendee[]; onRemove: (guest: Attendee) => void };

/**
 * Shows the chosen guests as chips that wrap onto new rows. With `keyboardShouldPersistTaps`, a
 * chip can be removed while the keyboard is open, where the first tap would otherwise only close
 * the keyboard.
 */
const Guests = ({ guests, onRemove }: GuestsProps) => (
  <ScrollView
    style={styles.guests}
    contentContainerStyle={styles.chips}
    keyboardShouldPersistTaps="handled"
  >
    {guests.map((guest) => (
      <RemovableChip key={guest.key} label={guest.name} onRemove={() => onRemove(guest)} />
    ))}
  </ScrollView>
);

/**
 * The guests' area grows with its chips from 34 to 142 points and scrolls beyond that. A
 * ScrollView grows into free space by default, which `flexGrow: 0` prevents.
 */
const styles = StyleSheet.create({
  guests: { flexGrow: 0, flexShrink: 1, maxHeight: 142, minHeight: 34, marginBottom: spacing.md },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, paddingHorizontal: spacing.lg },
});
