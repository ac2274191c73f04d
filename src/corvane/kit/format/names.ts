import { joined } from '@/corvane/kit/format/words';

export function fullName(
  first?: string | null,
  last?: string | null,
  fallback = 'Unnamed',
): string {
  return joined([first, last], ' ').trim() || fallback;
}

/**
 * A person's initials: the first letter of each name, or the first two letters if there is only one
 * name.
 */
export function getInitials(firstName?: string | null, lastName?: string | null): string {
  const first = [...(firstName?.trim() ?? '')];
  const last = [...(lastName?.trim() ?? '')];
  const letters = first[0] && last[0] ? [first[0], last[0]] : [...first, ...last].slice(0, 2);
  return letters.join('').toUpperCase() || '?';
}

/**
 * The initials of a title or full name: the first letters of its first two words, or the first two
 * letters of a single word.
 */
export function titleInitials(title: string | null | undefined, blank = '#'): string {
  const [first, second] = (title ?? '').trim().split(/\s+/);
  return first ? getInitials(first, second) : blank;
}
