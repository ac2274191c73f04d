import { toDate, toDay, type DateInput } from '@/core/dates/server-date';
import { formatDateAs } from '@/core/format/formatters';

/**
 * Formats a day as "1/5/2025"; an empty string if there is none. For "Jan 5, 2025", use
 * `formatDate` of `written-dates`.
 */
export function formatDate(input: DateInput): string {
  const date = toDay(input);
  return date ? formatDateAs(date, 'en-US') : '';
}

/** Formats a day in the device's language; an empty string if there is none. */
export function formatDay(input: DateInput): string {
  const date = toDay(input);
  return date
    ? formatDateAs(date, undefined, { year: 'numeric', month: 'short', day: 'numeric' })
    : '';
}

/** Formats a past time as "5m ago". Values are rounded, so 90 seconds become "2m ago". */
export function relativeTime(input: DateInput): string {
  const date = toDate(input);
  if (!date) return '';
  const seconds = Math.round((Date.now() - date.getTime()) / 1000);
  if (seconds < 60) return 'just now';
  const minutes = Math.round(seconds / 60);
  if (minutes < 60) return `${minutes}m ago`;
  const hours = Math.round(minutes / 60);
  if (hours < 24) return `${hours}h ago`;
  const days = Math.round(hours / 24);
  if (days < 7) return `${days}d ago`;
  const weeks = Math.round(days / 7);
  if (weeks < 5) return `${weeks}w ago`;
  return formatDateAs(date, 'en-US', { month: 'short', day: 'numeric' });
}
