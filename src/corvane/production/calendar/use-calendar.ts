import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { eventsIn } from '@/corvane/records/calendar/api';

import { APPOINTMENTS_PATH, CALENDAR_PATH, FIRST_JOBS } from './calendar-api';
import type { Appointment, ProductionEvent } from './calendar-item';
import { normalizeAppointment, normalizeEvent, normalizeUnifiedEvent } from './calendar-items';
import { filterItems, indexByDate } from './item-lists';

export const ALL_CALENDARS = 'all';

type Asked = {
  searchTerm: string;
  /** A staff calendar's id, or `ALL_CALENDARS` for all of them together with jobs and appointments. */
  calendarId: number | string;
  /** The first and last day for which the staff calendars' events are fetched. */
  from: string;
  to: string;
};

/**
 * Loads the calendar's items, grouped by day. `error` is always set if the jobs fail to load, since
 * they are the main content.
 */
export function useCalendar({ searchTerm, calendarId, from, to }: Asked) {
  const jobs = useQuery(CALENDAR_PATH, FIRST_JOBS, listOf<ProductionEvent>);
  const appointments = useQuery(APPOINTMENTS_PATH, { per_page: 200 }, listOf<Appointment>);
  const range = { per_page: 200, from, to: `${to} 23:59:59` };
  const events = useQuery('admin/calendar-events', range, eventsIn);

  // Depend on the data, not the query objects, so that derived values are recomputed only when it
  // changes.
  const [jobRows, appointmentRows, eventRows] = [jobs.data, appointments.data, events.data];
  const ofStaff = (eventRows ?? []).map(normalizeUnifiedEvent);
  const chosen =
    calendarId === ALL_CALENDARS
      ? [
          ...(jobRows ?? []).map(normalizeEvent),
          ...(appointmentRows ?? []).map(normalizeAppointment),
          ...ofStaff,
        ]
      : ofStaff.filter((item) => String(item.calendarId ?? '') === String(calendarId));
  const items = filterItems(chosen, searchTerm, 'shared');

  const all = [jobs, appointments, events];
  const shown = calendarId === ALL_CALENDARS ? all : [events];
  const isEmpty = !items.some(({ date }) => from <= date && date <= to);
  // If nothing is shown, report also that appointments or staff events are missing: the days would look
  // free.
  const failed = isEmpty ? shown.find((source) => source.error !== null) : undefined;

  return {
    /** Finds an item by its key, even if the search hides it. */
    find: (key: string | null) => chosen.find((item) => item.key === key),
    byDate: indexByDate(items),
    loading: jobs.waiting,
    error: jobs.error ?? failed?.error ?? null,
    /** True once the jobs have loaded. From then on, an error shows above the calendar, not in its place. */
    loaded: jobs.data !== null,
    /** True if everything has loaded and no item in the date range matches the search. */
    nothing: isEmpty && shown.every(({ data, error }) => data !== null && error === null),
    refreshing: all.some((source) => source.refreshing),
    refetch: () => all.forEach((source) => source.refetch()),
  };
}
