/*
 * Collects the fields of a new event as a draft, checks them and sends them to the server.
 * `useFormDraft` holds the values, and the pickers for guests and the order write into the same
 * draft. Saving looks up the user's calendar, lets `bodyOfEvent` merge the fields with the people
 * and order that the form doesn't show, and passes the result to `createEventOnce`. An error on
 * the way is turned into a message by `whyNot`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { dayOfKey, toDateKey } from '@/core/dates/day-key';
import { showAlert } from '@/core/device/dialogs';
import { inThisSpace } from '@/core/spaces/active-workstation';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { DateField } from '@/corvane/kit/ui/forms/date-field';
import { FieldPair } from '@/corvane/kit/ui/forms/field-pair';
import { FormField } from '@/corvane/kit/ui/forms/form-field';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { SwitchRow } from '@/corvane/kit/ui/forms/switch-row';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { TimeField } from '@/corvane/kit/ui/forms/time-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { RemovableChip } from '@/corvane/kit/ui/removable-chip';
import { OrderPicker } from '@/corvane/records/orders/order-picker';
import { PlacesAutocompleteField } from '@/corvane/records/places/places-autocomplete-field';

import { getMyCalendar } from './api';
import { withoutAttendee, type Attendee } from './attendee';
import { AttendeePicker } from './attendee-picker';
import { bodyOfEvent, createEventOnce, type EventFields } from './new-event';

/**
 * The times are filled in even for an all-day event, so look at `allDay` before using them.
 */
export type CreatedEvent = Pick<EventFields, 'title' | 'date' | 'startTime' | 'endTime' | 'allDay'>;

type Props = {
  visible: boolean;
  onClose: () => void;
  /** Called once the server has the event, before the form closes. */
  onCreated?: (event: CreatedEvent) => void;
  /** The initial day, such as 2026-01-03. By default, today. */
  defaultDate?: string;
  defaultTitle?: string;
  /** People who are always invited. They don't show in the form. */
  personIds?: number[];
  /** The initial guests. */
  defaultAttendees?: Attendee[];
  /** The event's order unless the user chooses one. It doesn't show in the form. */
  orderId?: number;
};

/** The form that creates an event in the user's own calendar. */
export function NewEventModal({ visible, ...props }: Props) {
  // Hiding the form unmounts it, so the open picker and `today` start afresh the next time it is
  // shown.
  return visible && <EventForm {...props} />;
}

/**
 * Tells a missing calendar apart from a failed request, so that `whyNot` can name the cause.
 */
class NoCalendar extends Error {}

function EventForm(props: Omit<Props, 'visible'>) {
  // `unseen` is whatever remains, at present `personIds` and `orderId`. It goes into the draft's
  // place and to `bodyOfEvent`, so a prop added to `Props` ends up there too unless it is taken
  // out here.
  const { onClose, onCreated, defaultDate, defaultTitle, defaultAttendees, ...unseen } = props;
  // Set once per opening, so that the default day doesn't change under the user at midnight.
  const [today] = useState(() => toDateKey(new Date()));
  // The place is built from all the defaults, so forms opened with different ones don't share a
  // draft. With only the title 'Meeting with Ana' it is `new event ["Meeting with
  // Ana",null,null,{}]`, because JSON writes an undefined array item as null.
  const form = useFormDraft<EventFields>({
    place: `new event ${JSON.stringify([defaultTitle, defaultDate, defaultAttendees, unseen])}`,
    title: 'New event',
    about: defaultTitle,
    start: {
      title: defaultTitle ?? '',
      date: defaultDate ?? today,
      startTime: '09:00',
      endTime: '10:00',
      allDay: false,
      location: '',
      notes: '',
      guests: defaultAttendees ?? [],
      order: null,
    },
    whyNot: (failure) =>
      failure instanceof NoCalendar
        ? 'No calendar\nCould not resolve your calendar.'
        : 'Could not create event\nPlease try again.',
    onClose,
  });
  const { title, date, allDay, guests, order } = form.fields;
  // One value for both pickers means that at most one of them is open.
  const [picking, setPicking] = useState<'guests' | 'order' | null>(null);
  const shut = () => setPicking(null);

  const create = async () => {
    if (!title.trim()) return showAlert('Title required', 'Enter an event title.');
    // `bodyOfEvent` depends on this check: it converts the date without testing it and would throw
    // on one that `dayOfKey` can't read.
    if (!dayOfKey(date)) return showAlert('Invalid date', 'Use the format YYYY-MM-DD.');
    await form.save(async (fields) => {
      // Must come before the `await`. It ties the call to the space that is active now, and the
      // user could switch to another while the calendar is being looked up.
      const createEvent = inThisSpace(createEventOnce);
      const calendar = await getMyCalendar();
      // An answer without an id counts as no calendar, since the event can't be sent without one.
      if (!calendar?.id) throw new NoCalendar();
      await createEvent(bodyOfEvent(fields, calendar.id, unseen));
      // Reached only if creating the event succeeded. The title is trimmed to match the one that
      // was sent.
      onCreated?.({ ...fields, title: fields.title.trim() });
    });
  };

  return (
    <FormSheet
      {...form.frame}
      saveLabel="Create event"
      onSave={create}
      // Closing during a save keeps the draft, so the user finds it on reopening the form.
      onClose={form.saving ? onClose : form.close}
    >
      <TextField label="Title" required autoFocus {...form.text('title')} />
      <DateField label="Date" required {...form.field('date')} />
      <SwitchRow label="All day" {...form.field('allDay')} />
      {!allDay && (
        <FieldPair>
          <TimeField label="Start" {...form.field('startTime')} />
          <TimeField label="End" {...form.field('endTime')} />
        </FieldPair>
      )}
      <PlacesAutocompleteField label="Location" {...form.text('location')} />
      <TextField label="Notes" {...form.text('notes')} />
      <FormField
        label="Guests"
        hint={
          guests.length > 0 ? undefined : 'No guests yet — invite your team, a client, or an email.'
        }
      >
        <Button
          title="Add guests"
          kind="secondary"
          icon="person-add-outline"
          onPress={() => setPicking('guests')}
        />
        {guests.length > 0 && (
          <View style={styles.chips}>
            {guests.map(({ key, name }) => (
              <RemovableChip
                key={key}
                label={name}
                onRemove={() => form.change({ guests: withoutAttendee(guests, key) })}
              />
            ))}
          </View>
        )}
      </FormField>
      <FormField label="Order" hint={order ? undefined : 'No order linked.'}>
        <Button
          title={order ? 'Change' : 'Link order'}
          kind="secondary"
          icon="cube-outline"
          onPress={() => setPicking('order')}
        />
        {order && (
          <View style={styles.chips}>
            <RemovableChip
              icon="cube"
              label={order.label}
              onRemove={() => form.change({ order: null })}
            />
          </View>
        )}
      </FormField>

      <AttendeePicker
        visible={picking === 'guests'}
        selected={guests}
        onChange={(chosen) => form.change({ guests: chosen })}
        onClose={shut}
      />
      <OrderPicker
        visible={picking === 'order'}
        onSelect={(chosen) => {
          // One order is all an event can have, so choosing it closes the picker. The guest picker
          // stays open for more.
          shut();
          form.change({ order: chosen });
        }}
        onClose={shut}
      />
    </FormSheet>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginTop: 2 },
});
