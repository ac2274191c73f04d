import { formatSectionTitle } from '@/corvane/kit/format/section-title';

import type { CalendarItem } from './calendar-item';

export type DateSection = { dateKey: string; title: string; data: CalendarItem[] };

/** The items that hold the text, and in the mode "personal" concern the person too. */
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

/** Each day's items in the order of the day. Those without a day stand under an empty text. */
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

/** Reads "13:05", "13:05:30" and "1:05 PM". What has no time comes after all that has one. */
function secondsOf(time: string | null): number {
  const match = /^(\d{1,2}):(\d\d)(?::(\d\d))?(?:\s*([AP])M)?$/i.exec(time?.trim() ?? '');
  if (!match) return AFTER_ALL;
  const [, hour, minute, second = 0, half] = match;
  const hours = half ? (Number(hour) % 12) + (/p/i.test(half) ? 12 : 0) : Number(hour);
  return hours * 3600 + Number(minute) * 60 + Number(second);
}
