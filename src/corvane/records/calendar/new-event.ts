import { recordIn } from '@/core/api/answers';
import { dayOfKey, toDateKey } from '@/core/dates/day-key';
import { createOnce } from '@/corvane/kit/data/create-once';
import { formatDateTime } from '@/corvane/kit/format/chat-times';

import { createCalendarEvent, getUnifiedEvents, type NewEvent } from './api';
import type { Attendee } from './attendee';
import type { CalendarEvent } from './calendar-event';

/** The values of the form for a new event. */
export type EventFields = {
  title: string;
  /** The event's day, such as 2026-01-03. */
  date: string;
  /** 24-hour time, such as 13:05. An all-day event keeps its times, unused. */
  startTime: string;
  endTime: string;
  allDay: boolean;
  location: string;
  notes: string;
  guests: Attendee[];
  order: { id: number; label: string } | null;
};

/** Guests and an order that are added to the event without showing in the form. */
type Unseen = { personIds?: number[]; orderId?: number };

export function bodyOfEvent(
  fields: EventFields,
  calendar_id: number,
  { personIds = [], orderId }: Unseen,
): NewEvent {
  const { title, date, startTime, endTime, allDay, location, notes, guests, order } = fields;
  const known = guests.flatMap(({ kind, personId }) =>
    kind !== 'external' && personId ? [personId] : [],
  );
  const person_ids = [...new Set([...personIds, ...known])];
  const external = guests.flatMap(({ kind, name, email }) =>
    kind === 'external' && email ? [{ name, email }] : [],
  );
  return {
    calendar_id,
    title: title.trim(),
    start_at: instantOf(date, allDay ? '00:00' : startTime),
    end_at: allDay ? null : instantOf(date, endTime),
    all_day: allDay,
    location: location.trim() || null,
    description: notes.trim() || null,
    ...(person_ids.length > 0 && { person_ids }),
    ...(external.length > 0 && { external }),
    order_id: order?.id ?? orderId,
  };
}

/** Converts a day and a time on the device's clock to an instant in UTC. */
function instantOf(date: string, time: string): string {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  const instant = dayOfKey(date)!;
  instant.setHours(hour, minute);
  return instant.toISOString();
}

export async function createEventOnce(event: NewEvent): Promise<void> {
  await createOnce({
    kind: 'event',
    sent: event,
    make: async () => recordIn<CalendarEvent>(await createCalendarEvent(event)),
    list: () => eventsAround(Date.parse(event.start_at)),
    inWords: ({ title, start_at, location }) => [title, formatDateTime(start_at), location],
  });
}

/** Fetches the events from a day before `start` to a day after: the server's time zone may differ. */
function eventsAround(start: number): Promise<CalendarEvent[]> {
  const [from, to] = [-1, 1].map((days) => toDateKey(new Date(start + days * 86_400_000)));
  return getUnifiedEvents({ from, to: `${to} 23:59:59` });
}
