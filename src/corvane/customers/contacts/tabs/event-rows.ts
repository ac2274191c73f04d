import { textOf, type Fields } from '@/core/api/answers';
import { allDayKey } from '@/core/dates/day-key';
import { formatDate } from '@/corvane/kit/format/written-dates';

/** A row for an appointment or a calendar event of a contact. */
export type ContactEventRow = {
  key: string;
  title: string;
  when: string;
  /** The server's date string, which sorts correctly as text. */
  sortAt: string;
  detail: string;
};

/** Converts an appointment to a row. Its field names vary with what created it. */
function fromAppointment(row: Fields): ContactEventRow {
  const date = row.date ?? row.start_date ?? row.appointment_date ?? row.start_at ?? row.start_time;
  return {
    key: `appt-${textOf(row.id ?? date)}`,
    title: textOf(row.title ?? row.name ?? row.subject ?? 'Appointment'),
    ...whenOf(date),
    detail: textOf(row.location ?? row.address ?? row.notes ?? row.description),
  };
}

const fromEvent = (row: Fields): ContactEventRow => ({
  key: `cal-${textOf(row.id)}`,
  title: textOf(row.title) || 'Event',
  ...whenOf((row.all_day && allDayKey(textOf(row.start_at))) || row.start_at),
  detail: textOf(row.location ?? row.description),
});

function whenOf(date: unknown) {
  const sortAt = textOf(date);
  return { sortAt, when: sortAt && formatDate(sortAt) };
}

/** Appointments and events in one list, latest first, without duplicates. */
export function eventRows(appointments: Fields[], events: Fields[]): ContactEventRow[] {
  const rows = [...appointments.map(fromAppointment), ...events.map(fromEvent)];
  const met = new Set<string>();
  return rows
    .filter(({ key }) => !met.has(key) && met.add(key))
    .sort((a, b) => Number(a.sortAt < b.sortAt) - Number(a.sortAt > b.sortAt));
}
