/*
 * Writes a day with its month in words. Both formats go through `inWords`, which supplies the
 * dash.
 */
import { toDay, type DateInput } from '@/core/dates/server-date';
import { formatDateAs } from '@/core/format/formatters';

/** Formats a day as "Jan 5, 2025"; a dash if there is none. */
export function formatDate(input: DateInput): string {
  return inWords(input, { month: 'short', day: 'numeric', year: 'numeric' });
}

/**
 * Formats a day as "Jan 5"; a dash if there is none.
 */
export function formatMonthDay(input: DateInput): string {
  return inWords(input, { month: 'short', day: 'numeric' });
}

function inWords(input: DateInput, form: Intl.DateTimeFormatOptions): string {
  const date = toDay(input);
  return date ? formatDateAs(date, 'en-US', form) : '—';
}
