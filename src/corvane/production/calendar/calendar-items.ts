/*
 * Turns calendar events, production jobs and appointments from the server into one `CalendarItem`
 * shape, so that a calendar can treat them alike. Each kind has its own normalizer, which fills
 * every field and uses null or an empty value for what its record lacks. The normalizers share the
 * helpers for days, times, names and order labels, and keep no state.
 */
import { textOf } from '@/core/api/answers';
import { allDayKey, toDateKey } from '@/core/dates/day-key';
import { parseServerDate, toDay } from '@/core/dates/server-date';
import { fullName } from '@/corvane/kit/format/names';
import { clockTime } from '@/corvane/kit/format/time-labels';
import type { CalendarEvent } from '@/corvane/records/calendar/calendar-event';

import type { Appointment, CalendarItem, ProductionEvent } from './calendar-item';
import { APPOINTMENT_COLOR, getCategoryColor } from './categories';

type DateText = string | null | undefined;
type Named = { name?: string | null; lastname?: string | null } | null | undefined;

/**
 * Matches a date with nothing after it, such as 2026-01-03.
 */
const DAY_ALONE = /^\d{4}-\d\d-\d\d$/;
/**
 * Matches text that ends in a time with neither "Z" nor an offset. "2026-01-03 14:30:00" matches,
 * but "2026-01-03T14:30:00+02:00" and a date alone don't, so `withZone` leaves those as they are.
 */
const NO_ZONE = /[T ]\d\d:\d\d(:\d\d(\.\d+)?)?$/;

/**
 * Converts a server date to a day such as 2026-01-03. `read` parses the date; if it can't, the first ten
 * characters are returned.
 */
function dateKeyOf(value: DateText, read = parseServerDate): string {
  const date = read(value);
  return date ? toDateKey(date) : textOf(value).slice(0, 10);
}

/** Adds the UTC zone to a server time that has no zone. */
const withZone = (value: DateText) =>
  value && NO_ZONE.test(value) && parseServerDate(value) ? `${value}Z` : (value ?? null);

/** Formats a server time as "9:05 AM". A date without a time counts as midnight in UTC. */
function timeOf(value: DateText): string | null {
  const date = parseServerDate(value && DAY_ALONE.test(value) ? `${value}T00:00Z` : value);
  return date && clockTime(date);
}

/**
 * The empty fallback makes a missing name come out as null. `normalizeEvent` relies on that, since
 * its `??` wouldn't skip an empty string.
 */
const nameOf = (person: Named) => fullName(person?.name, person?.lastname, '') || null;

function labelOfOrder(id: number | null | undefined, client: Named): string {
  const name = nameOf(client);
  return name ? `${name} (Order #${id})` : `Order #${id}`;
}

/**
 * An all-day event has no time and takes its day from `allDayKey`, or from `dateKeyOf` if that
 * yields nothing. The event's own color wins over its category's, and an empty color or status
 * counts as missing. The `cal-` prefix keeps the key apart from those of jobs and appointments,
 * whose ids may be the same number.
 */
export function normalizeUnifiedEvent(event: CalendarEvent): CalendarItem {
  const { id, title, start_at, end_at, all_day, category, color, order_id } = event;
  return {
    key: `cal-${id}`,
    id,
    isAppointment: true,
    title: title ?? '',
    date: (all_day && allDayKey(start_at)) || dateKeyOf(start_at),
    time: all_day ? null : timeOf(start_at),
    startAt: withZone(start_at),
    endAt: withZone(end_at),
    category: category ?? null,
    color: color || getCategoryColor(category),
    description: event.description ?? null,
    notes: null,
    status: event.status || 'pending',
    module: order_id ? 'orders' : null,
    dataId: order_id ?? null,
    assigneeName: nameOf(event.assignee),
    orderLabel: order_id ? labelOfOrder(order_id, event.order?.client) : null,
    assigneePersonId: event.assignee_person_id ?? null,
    createdByPersonId: event.created_by_person_id ?? null,
    attendeeIds: [],
    orderId: order_id ?? null,
    calendarId: event.calendar_id ?? null,
  };
}

/**
 * A job stores its day and start time separately, so `startAt` is joined from both and gets no
 * zone: 2026-01-03 and "14:30" give "2026-01-03T14:30". `time` keeps the server's 24-hour text,
 * unlike the other two kinds, whose time is formatted as "9:05 AM". Without a named assignee, the
 * order's `admin` is shown instead.
 */
export function normalizeEvent(event: ProductionEvent): CalendarItem {
  const { id, title, start_time, category, data_id, order } = event;
  // Read with `toDay` in place of the default parser, because the value stands for a day and not
  // for an instant.
  const date = dateKeyOf(event.date, toDay);
  // The number for the label: the order's own id if there is one, else `data_id`. With neither,
  // the item gets no label.
  const orderNumber = order ? (order.id ?? data_id) : data_id;
  return {
    key: `evt-${id}`,
    id,
    isAppointment: false,
    title: title ?? '',
    date,
    time: start_time ?? null,
    startAt: start_time ? `${date}T${start_time}` : null,
    endAt: null,
    category: category ?? null,
    color: getCategoryColor(category),
    description: event.description ?? null,
    notes: null,
    status: event.status || 'pending',
    module: event.module ?? null,
    dataId: data_id ?? null,
    assigneeName: nameOf(event.assignee) ?? nameOf(order?.admin),
    orderLabel: orderNumber ? labelOfOrder(orderNumber, order?.client) : null,
    assigneePersonId: event.assignee_person_id ?? null,
    createdByPersonId: event.created_by_person_id ?? null,
    attendeeIds: [],
    orderId: data_id ?? order?.id ?? null,
    calendarId: null,
  };
}

/**
 * Appointments have no category, status, assignee or order here, so those fields are null and the
 * color is the same for each one. The day, the time and `startAt` all derive from `start_at`.
 */
export function normalizeAppointment(appointment: Appointment): CalendarItem {
  const { id, title, start_at, end_at, notes, attendees } = appointment;
  return {
    key: `appt-${id}`,
    id,
    isAppointment: true,
    title: title ?? '',
    date: dateKeyOf(start_at),
    time: timeOf(start_at),
    startAt: withZone(start_at),
    endAt: withZone(end_at),
    category: null,
    color: APPOINTMENT_COLOR,
    description: null,
    notes: notes ?? null,
    status: null,
    module: null,
    dataId: null,
    assigneeName: null,
    orderLabel: null,
    assigneePersonId: null,
    createdByPersonId: appointment.created_by_person_id ?? null,
    attendeeIds: (attendees ?? []).flatMap((person) => {
      // Ids may come as text, so "12" becomes 12. A missing id must turn into NaN first, because
      // `Number(null)` is 0 and would pass for an id.
      const attendee = Number(person?.id ?? NaN);
      // An empty array makes `flatMap` drop the person, so the list can be shorter than
      // `attendees`.
      return Number.isNaN(attendee) ? [] : [attendee];
    }),
    orderId: null,
    calendarId: null,
  };
}
