/*
 * Shows a contact's appointments and calendar events as cards in one list. The two kinds come from
 * separate queries, and `eventRows` merges, sorts and deduplicates them on each render. The list
 * gets one combined state from both queries, so it counts as loading or refreshing while either of
 * them does. The button in the header opens a form for a new event that already has the contact as
 * attendee.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { Fields } from '@/core/api/answers';
import { path } from '@/core/api/path';
import { rowsIn } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { RowList } from '@/corvane/kit/ui/row-list';
import { SectionTitle } from '@/corvane/kit/ui/section-title';
import { text } from '@/corvane/kit/ui/styles';
import { clientAttendee } from '@/corvane/records/calendar/attendee';
import { NewEventModal } from '@/corvane/records/calendar/new-event-modal';
import { contactName } from '@/corvane/records/contacts/contact-name';

import { eventRows, type ContactEventRow } from './event-rows';
import type { ContactTabProps } from './tab-props';

/** The appointments and calendar events of a contact, with a button to add an event. */
export function CalendarTab({ contact, contactId }: ContactTabProps) {
  const appointments = useQuery(appointmentsPath(contactId), undefined, rowsIn<Fields>);
  // One page of at most 200 events is asked for, and no further pages are loaded.
  const asked = { person_id: contactId, per_page: 200 };
  const events = useQuery('admin/calendar-events', asked, rowsIn<Fields>);
  const [adding, setAdding] = useState(false);

  // Can be empty. The form's default title is then empty, too, and not "Meeting with" without a
  // name.
  const name = contactName(contact);
  // A query without data counts as an empty list, so the rows of the other one are available as
  // soon as it has answered.
  const rows = eventRows(appointments.data ?? [], events.data ?? []);
  return (
    <>
      <RowList
        list={{
          items: rows,
          loading: appointments.waiting || events.waiting,
          refreshing: appointments.refreshing || events.refreshing,
          error: appointments.error ?? events.error,
          // Both queries are fetched again, whichever of them failed, because the list shows only
          // one error for the two and the appointments' error comes first.
          refresh: () => [appointments, events].forEach(({ refetch }) => refetch()),
        }}
        keyOf={({ key }) => key}
        header={
          <View style={styles.head}>
            <SectionTitle>Related events</SectionTitle>
            <Button
              title="Add event"
              icon="add"
              style={styles.add}
              onPress={() => setAdding(true)}
            />
          </View>
        }
        headerStays
        loading="Loading events…"
        empty="No events for this contact yet."
        emptyIcon="calendar-outline"
        renderRow={(row) => <EventCard row={row} />}
      />
      <NewEventModal
        visible={adding}
        defaultTitle={name && `Meeting with ${name}`}
        defaultAttendees={[clientAttendee({ ...contact, id: Number(contactId) })]}
        onClose={() => setAdding(false)}
      />
    </>
  );
}

/**
 * `path` builds the address from the id, which goes into the URL here, while the events query
 * takes it as a parameter.
 */
const appointmentsPath = (id: string) => path`admin/person/${id}/appointments`;

/**
 * An event without a date has an empty `when`, and one without a place or notes an empty `detail`;
 * their lines are then left out. The comparisons with '' give false and not an empty string, since
 * React Native accepts strings only inside a `Text`.
 */
function EventCard({ row: { title, when, detail } }: { row: ContactEventRow }) {
  return (
    <ListCard style={styles.event}>
      <View style={styles.dot} />
      <View style={styles.texts}>
        <Text style={text.smallName} numberOfLines={2}>
          {title}
        </Text>
        {when !== '' && <Text style={text.detail}>{when}</Text>}
        {detail !== '' && (
          <Text style={text.muted} numberOfLines={3}>
            {detail}
          </Text>
        )}
      </View>
    </ListCard>
  );
}

/**
 * The dot is a circle because its radius of 4 is half its size of 8. The card aligns its content
 * to the top, so the dot stays beside the title's first line when the text below grows.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.md,
  },
  add: { minHeight: 40 },
  event: { alignItems: 'flex-start' },
  dot: { width: 8, height: 8, marginTop: 7, borderRadius: 4, backgroundColor: colors.brand },
  texts: { flex: 1, minWidth: 0 },
});
