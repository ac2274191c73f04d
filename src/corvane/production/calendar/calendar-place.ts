import { addDays, dayOfKey, toDateKey } from '@/core/dates/day-key';
import { buildMonthGrid, monthTitle } from '@/corvane/kit/format/month-grid';
import { english } from '@/corvane/kit/format/time-labels';

export type CalendarView = 'month' | 'week' | 'day';

/** The calendar's view and position. Days are keys such as 2026-01-03, months count from 0. */
export type CalendarPlace = {
  view: CalendarView;
  year: number;
  month: number;
  day: string;
};

export function placeOf(day: string, view: CalendarView): CalendarPlace {
  const date = dayOfKey(day) ?? new Date();
  return { view, day, year: date.getFullYear(), month: date.getMonth() };
}

/**
 * Switches between month, week and day view. Only the month view can show another month than that of
 * the chosen day.
 */
export const viewedAs = (place: CalendarPlace, view: CalendarView): CalendarPlace =>
  view === 'month' ? { ...place, view } : placeOf(place.day, view);

/**
 * Steps one month, week or day forward or back. A step by week or day also sets the month, which
 * decides what events are fetched. A step by month keeps the chosen day.
 */
export function stepped(place: CalendarPlace, by: 1 | -1): CalendarPlace {
  const { view, year, month, day } = place;
  if (view !== 'month') return placeOf(addDays(day, view === 'week' ? 7 * by : by), view);
  const next = new Date(year, month + by, 1);
  return { ...place, year: next.getFullYear(), month: next.getMonth() };
}

/** The first and last day of the six weeks that the month view shows. */
export function daysShown({ year, month }: CalendarPlace): { from: string; to: string } {
  const cells = buildMonthGrid(year, month);
  return { from: cells[0]!.dateKey, to: cells[41]!.dateKey };
}

/** The calendar's title: "January 2026", "Dec 28 – Jan 3" or "Saturday, January 3". */
export function placeTitle({ view, year, month, day }: CalendarPlace): string {
  if (view === 'month') return monthTitle(year, month);
  if (view === 'day') return dayTitle(day);
  const week = weekDays(day);
  return [week[0], week[6]]
    .map((key) => inWords(key, { month: 'short', day: 'numeric' }))
    .join(' – ');
}

/** Formats a day as "Saturday, January 3". */
export const dayTitle = (key: string): string =>
  inWords(key, { weekday: 'long', month: 'long', day: 'numeric' });

function inWords(key = '', parts: Intl.DateTimeFormatOptions): string {
  const day = dayOfKey(key);
  return day ? english(day, parts) : key;
}

/** The week of a day, from Sunday to Saturday. */
export function weekDays(key: string): string[] {
  const day = dayOfKey(key);
  if (!day) return [];
  return Array.from({ length: 7 }, (_, i) => addDays(toDateKey(day), i - day.getDay()));
}
