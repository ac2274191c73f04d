import { parseServerDate } from '@/core/dates/server-date';
import { formatDateAs } from '@/core/format/formatters';

export type ServerTime = string | null | undefined;

const DAY = 86_400_000;

/** "09:05 AM" */
export const formatMessageTime = (time: ServerTime): string =>
  labelOf(time, (date) => english(date, { hour: '2-digit', minute: '2-digit' }));

/** "9:05 AM" today, "Mar 05" on any other day. */
export const formatConversationTime = (time: ServerTime): string =>
  labelOf(time, (date) =>
    daysBefore(date) === 0 ? clockTime(date) : english(date, { month: 'short', day: '2-digit' }),
  );

/** "Today, 9:05 AM", "Yesterday, 9:05 AM", "Mar 5, 9:05 AM"; with the year when it is another one. */
export const formatCallTime = (time: ServerTime): string =>
  labelOf(time, (date) => {
    const year = date.getFullYear() === new Date().getFullYear() ? undefined : 'numeric';
    const day = ['Today', 'Yesterday'][daysBefore(date)];
    return `${day ?? english(date, { month: 'short', day: 'numeric', year })}, ${clockTime(date)}`;
  });

/** "Today", "Yesterday", the weekday for the rest of the week, then "Mar 5, 2024". */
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

/** "Today", "Yesterday" or the weekday, while that names one day; a day to come counts as near. */
export function recentDay(date: Date): string | null {
  const days = daysBefore(date);
  if (days > 6) return null;
  return ['Today', 'Yesterday'][days] ?? english(date, { weekday: 'long' });
}

/** "9:05 AM" */
export const clockTime = (date: Date): string =>
  english(date, { hour: 'numeric', minute: '2-digit' });

/** Engines differ in the blank before AM and PM; here it is always an ordinary one. */
export const english = (date: Date, parts: Intl.DateTimeFormatOptions): string =>
  formatDateAs(date, 'en-US', parts).replace(/\s/g, ' ');

/** How many midnights lie between that day and today, whatever the length of the days between. */
function daysBefore(date: Date): number {
  const midnight = (of: Date) => new Date(of).setHours(0, 0, 0, 0);
  return Math.round((midnight(new Date()) - midnight(date)) / DAY);
}
