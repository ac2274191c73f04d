/*
 * Turns a day key into a heading. An empty key becomes "No date", and one that `dayOfKey` can't
 * read is returned unchanged.
 */
import { dayOfKey } from '@/core/dates/day-key';
import { formatDateAs } from '@/core/format/formatters';

/** Formats a day such as 2026-01-03 as "Sat, Jan 3, 2026". */
export function formatSectionTitle(key: string): string {
  if (!key) return 'No date';
  const day = dayOfKey(key);
  return day ? formatDateAs(day, 'en-US', DAY_IN_WORDS) : key;
}

const DAY_IN_WORDS: Intl.DateTimeFormatOptions = {
  weekday: 'short',
  month: 'short',
  day: 'numeric',
  year: 'numeric',
};
