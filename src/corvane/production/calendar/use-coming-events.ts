import { dayOfKey, toDateKey } from '@/core/dates/day-key';
import { listOf } from '@/corvane/kit/data/list-of';
import { rowsOfQuery, type RowSource } from '@/corvane/kit/data/row-source';
import { useQuery } from '@/corvane/kit/data/use-query';
import { calendarIn } from '@/corvane/records/calendar/api';
import { normalizeUnifiedEvent } from '@/corvane/records/calendar/calendar-items';
import { groupByDate, type DateSection } from '@/corvane/records/calendar/item-lists';
import type { CalendarEvent } from '@/corvane/records/calendar/records';

/** The events of the person's own calendar from a day on, day by day. */
export function useComingEvents(today: string) {
  const calendar = useQuery('admin/me/calendar', undefined, calendarIn);
  const events = useQuery(
    'admin/calendar-events',
    { per_page: 200, from: dayBefore(today) },
    listOf<CalendarEvent>,
  );
  const id = calendar.data?.id;
  const coming = (events.data ?? [])
    .map(normalizeUnifiedEvent)
    .filter((item) => item.calendarId === id && item.date >= today);

  const missing = calendar.dataKey !== null && !id ? 'Could not resolve your calendar.' : null;
  const rows = rowsOfQuery(events);
  const list: RowSource<DateSection> = {
    ...rows,
    items: id ? groupByDate(coming) : [],
    loading: rows.loading || calendar.waiting,
    error: rows.error ?? calendar.error ?? missing,
    refresh: () => {
      calendar.refetch();
      events.refetch();
    },
  };
  return { list, reload: () => events.refetch(true) };
}

/** The server counts days in a zone of its own, where today's first events may lie in yesterday. */
function dayBefore(key: string): string {
  const day = dayOfKey(key)!;
  day.setDate(day.getDate() - 1);
  return toDateKey(day);
}
