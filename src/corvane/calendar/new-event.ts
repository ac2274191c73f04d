import { isUnanswered } from '@/core/api/errors';
import { dayOfKey, toDateKey } from '@/core/dates/day-key';
import { parseServerDate } from '@/core/dates/server-date';

import { createCalendarEvent, getUnifiedEvents, type NewEvent } from './api';
import type { Attendee } from './attendee';

/** An event as it is written in the form. */
export type EventFields = {
  title: string;
  /** A day such as 2026-01-03. */
  date: string;
  /** On the clock of 24 hours, such as 13:05. An event of the whole day keeps them, unused. */
  startTime: string;
  endTime: string;
  allDay: boolean;
  location: string;
  notes: string;
  guests: Attendee[];
  order: { id: number; label: string } | null;
};

/** What is invited or linked without showing in the form. */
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

/** The instant at which the device's clock shows a time of a day. */
function instantOf(date: string, time: string): string {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  const instant = dayOfKey(date)!;
  instant.setHours(hour, minute);
  return instant.toISOString();
}

/** What was sent and never answered. */
const unanswered = new Set<string>();

/**
 * Without an answer a new event may stand all the same, and sent again it would stand there twice: it
 * is looked for before that, at once and whenever the same is sent again.
 */
export async function createEventOnce(event: NewEvent): Promise<void> {
  const attempt = JSON.stringify(event);
  if (!unanswered.has(attempt) || !(await isThere(event))) {
    try {
      await createCalendarEvent(event);
    } catch (failure) {
      if (!isUnanswered(failure)) throw failure;
      unanswered.add(attempt);
      if (!(await isThere(event).catch(() => false))) throw failure;
    }
  }
  unanswered.delete(attempt);
}

async function isThere({ calendar_id, title, start_at }: NewEvent): Promise<boolean> {
  const start = Date.parse(start_at);
  // The server counts days in a zone of its own.
  const [from, to] = [-1, 1].map((days) => toDateKey(new Date(start + days * 86_400_000)));
  const events = await getUnifiedEvents({ from, to: `${to} 23:59:59` });
  return events.some(
    (event) =>
      event.calendar_id === calendar_id &&
      event.title === title &&
      parseServerDate(event.start_at)?.getTime() === start,
  );
}
