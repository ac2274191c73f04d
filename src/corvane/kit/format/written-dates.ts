import { toDay, type DateInput } from '@/core/dates/server-date';
import { formatDateAs } from '@/core/format/formatters';

/** Jan 5, 2025, or a dash. */
export function formatDate(input: DateInput): string {
  return inWords(input, { month: 'short', day: 'numeric', year: 'numeric' });
}

export function formatMonthDay(input: DateInput): string {
  return inWords(input, { month: 'short', day: 'numeric' });
}

function inWords(input: DateInput, form: Intl.DateTimeFormatOptions): string {
  const date = toDay(input);
  return date ? formatDateAs(date, 'en-US', form) : '—';
}
