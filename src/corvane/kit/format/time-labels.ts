import { parseServerDate } from '@/core/dates/server-date';
import { formatDateAs } from '@/core/format/formatters';

export type ServerTime = string | null | undefined;

const DAY = 86_400_000;

/** Formats a time as "09:05 AM". */
export const formatMessageTime = (time: ServerTime): string =>
  labelOf(time, (date) => english(date, { hour: '2-digit', minute: '2-digit' }));

/** Formats a time as "9:05 AM" if it is today, else as "Mar 05". */
export const formatConversationTime = (time: ServerTime): string =>
  labelOf(time, (date) =>
    daysBefore(date) === 0 ? clockTime(date) : english(date, { month: 'short', day: '2-digit' }),
  );

/**
 * Formats a time as "Today, 9:05 AM", "Yesterday, 9:05 AM" or "Mar 5, 9:05 AM", with the year if it
 * isn't the current one.
 */
export const formatCallTime = (time: ServerTime): string =>
  labelOf(time, (date) => {
    const year = date.getFullYear() === new Date().getFullYear() ? undefined : 'numeric';
    const day = ['Today', 'Yesterday'][daysBefore(date)];
    return `${day ?? english(date, { month: 'short', day: 'numeric', year })}, ${clockTime(date)}`;
  });

/**
 * Formats a day as "Today", "Yesterday", the weekday for the rest of the week, then "Mar 5, 2024".
 */
export const formatDateLabel = (time: ServerTime): string =>
  labelOf(
    time,
    (date) => recentDay(date) ?? english(date, { month: 'short', day: 'numeric', year: 'numeric' }),
  );

/** Formats a server time with `write`; an empty string if the time can't be parsed. */
export function labelOf(time: ServerTime, write: (date: Date) => string): string {
  const date = parseServerDate(time);
  return date ? write(date) : '';
}

/**
 * Names a day of the last week: "Today", "Yesterday" or the weekday. Null for an older day. A
 * future day gets its weekday.
 */
export function recentDay(date: Date): string | null {
  const days = daysBefore(date);
  if (days > 6) return null;
  return ['Today', 'Yesterday'][days] ?? english(date, { weekday: 'long' });
}

/** Formats a time as "9:05 AM". */
export const clockTime = (date: Date): string =>
  english(date, { hour: 'numeric', minute: '2-digit' });

/**
 * Formats a date in English. JavaScript engines differ in the kind of space before AM and PM, so it
 * is replaced by a normal one.
 */
export const english = (date: Date, parts: Intl.DateTimeFormatOptions): string =>
  formatDateAs(date, 'en-US', parts).replace(/\s/g, ' ');

/**
 * The number of calendar days from a date to today. Rounded, since a day on which the clocks change
 * has 23 or 25 hours.
 */
function daysBefore(date: Date): number {
  const midnight = (of: Date) => new Date(of).setHours(0, 0, 0, 0);
  return Math.round((midnight(new Date()) - midnight(date)) / DAY);
}
