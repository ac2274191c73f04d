/*
 * Turns a file's size and the time of its last change into short texts for display. Neither
 * function throws on missing values: a size that isn't a number counts as 0 bytes, and a time
 * without a date gives an empty text.
 */
import { toDate, type DateInput } from '@/core/dates/server-date';
import { formatDay } from '@/corvane/kit/format/dates';

const KB = 1024;
const MB = 1024 * KB;
const GB = 1024 * MB;

export function formatFileSize(size: unknown): string {
  // NaN becomes 0 here. 1536 gives "1.5 KB".
  const bytes = Number(size) || 0;
  if (bytes < KB) return `${bytes} B`;
  if (bytes < MB) return `${(bytes / KB).toFixed(1)} KB`;
  if (bytes < GB) return `${(bytes / MB).toFixed(1)} MB`;
  return `${(bytes / GB).toFixed(2)} GB`;
}

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** Formats the time of a file's last change: "5m ago", "Yesterday", and after a week as a date. */
export function formatDate(input: DateInput): string {
  const date = toDate(input);
  if (!date) return '';
  const elapsed = Date.now() - date.getTime();
  const days = Math.floor(elapsed / DAY);
  // Seven full days still read "7d ago"; the date starts at eight.
  if (days > 7) return formatDay(date);
  if (days > 1) return `${days}d ago`;
  if (days === 1) return 'Yesterday';
  if (elapsed >= HOUR) return `${Math.floor(elapsed / HOUR)}h ago`;
  if (elapsed >= MINUTE) return `${Math.floor(elapsed / MINUTE)}m ago`;
  return 'Just now';
}
