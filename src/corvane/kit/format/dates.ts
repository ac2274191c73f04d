import { toDate, toDay, type DateInput } from '@/core/dates/server-date';
import { formatDateAs } from '@/core/format/formatters';

/** 1/5/2025, or an empty string. `formatDate` of `written-dates` writes Jan 5, 2025. */
export function formatDate(input: DateInput): string {
  const date = toDay(input);
  return date ? formatDateAs(date, 'en-US') : '';
}

/** The day itself, as the device's own language writes it. */
export function formatDay(input: DateInput): string {
  const date = toDay(input);
  return date
    ? formatDateAs(date, undefined, { year: 'numeric', month: 'short', day: 'numeric' })
    : '';
}

/** "5m ago". Rounded at each step, so that 90 seconds are 2 minutes. */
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
