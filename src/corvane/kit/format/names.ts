import { joined } from '@/corvane/kit/format/words';

export function fullName(
  first?: string | null,
  last?: string | null,
  fallback = 'Unnamed',
): string {
  return joined([first, last], ' ').trim() || fallback;
}

/** One letter of each name, or the first two of the only one there is. */
export function getInitials(firstName?: string | null, lastName?: string | null): string {
  const first = [...(firstName?.trim() ?? '')];
  const last = [...(lastName?.trim() ?? '')];
  const letters = first[0] && last[0] ? [first[0], last[0]] : [...first, ...last].slice(0, 2);
  return letters.join('').toUpperCase() || '?';
}

/** For a title of one field: a letter of its first two words, or the first two of its only one. */
export function titleInitials(title: string | null | undefined, blank = '#'): string {
  const [first, second] = (title ?? '').trim().split(/\s+/);
  return first ? getInitials(first, second) : blank;
}
