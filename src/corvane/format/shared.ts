import { toDate, type DateInput } from '@/core/dates/server-date';

export { getInitials } from './initials';
export { formatMoney } from './money';

/** 1/5/2025, or nothing. The orders' `formatDate` writes Jan 5, 2025. */
export function formatDate(input: DateInput): string {
  return toDate(input)?.toLocaleDateString('en-US') ?? '';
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
  return date.toLocaleDateString('en-US', { month: 'short', day: 'numeric' });
}

export function fullName(
  first?: string | null,
  last?: string | null,
  fallback = 'Unnamed',
): string {
  return [first, last].filter(Boolean).join(' ').trim() || fallback;
}

/** A score without needless zeros; a text that is no number stays as it is. */
export function formatScore(score: number | string | null | undefined): string {
  if (score == null || score === '') return '';
  const value = Number(score);
  return Number.isNaN(value) ? String(score) : String(value);
}
