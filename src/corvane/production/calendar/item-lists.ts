import { formatSectionTitle } from '@/corvane/kit/format/section-title';

import type { CalendarItem } from './calendar-item';

export type DateSection = { dateKey: string; title: string; data: CalendarItem[] };

/**
 * The items that contain the search text. In "personal" mode, only those that the given person created
 * or takes part in.
 */
export function filterItems(
  items: CalendarItem[],
  search: string,
  mode: 'shared' | 'personal',
  personId?: number | string | null,
): CalendarItem[] {
  const needle = search.trim().toLowerCase();
  const person = mode === 'personal' ? String(personId ?? '') : '';
  return items.filter(
    (item) =>
      [item.title, item.description, item.category, item.notes].some((text) =>
        (text ?? '').toLowerCase().includes(needle),
      ) &&
      (!person || concerns(item, person)),
  );
}

function concerns(item: CalendarItem, person: string): boolean {
  const { isAppointment, createdByPersonId, assigneePersonId, attendeeIds } = item;
  const others = isAppointment ? attendeeIds : [assigneePersonId];
  return [createdByPersonId, ...others].some((id) => id !== null && String(id) === person);
}

/** Groups items by day, sorted by time and title. The key of items without a day is an empty string. */
export function indexByDate(items: CalendarItem[]): Map<string, CalendarItem[]> {
  const days = new Map<string, CalendarItem[]>();
  for (const item of items) {
    const day = days.get(item.date);
    if (day) day.push(item);
    else days.set(item.date, [item]);
  }
  days.forEach((day) => day.sort(byTimeAndTitle));
  return days;
}

export function groupByDate(items: CalendarItem[]): DateSection[] {
  return [...indexByDate(items)]
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([dateKey, data]) => ({ dateKey, title: formatSectionTitle(dateKey), data }));
}

const titles = new Intl.Collator();

function byTimeAndTitle(a: CalendarItem, b: CalendarItem): number {
  const [first, second] = [secondsOf(a.time), secondsOf(b.time)];
  return first === second ? titles.compare(a.title, b.title) : first - second;
}

const AFTER_ALL = 86_400;

/** Converts "13:05", "13:05:30" or "1:05 PM" to seconds after midnight. A missing time sorts last. */
function secondsOf(time: string | null): number {
  const match = /^(\d{1,2}):(\d\d)(?::(\d\d))?(?:\s*([AP])M)?$/i.exec(time?.trim() ?? '');
  if (!match) return AFTER_ALL;
  const [, hour, minute, second = 0, half] = match;
  const hours = half ? (Number(hour) % 12) + (/p/i.test(half) ? 12 : 0) : Number(hour);
  return hours * 3600 + Number(minute) * 60 + Number(second);
}
