import { textOf } from '@/core/api/answers';
import type { SignedInUser } from '@/core/session/types';

/** The user's full name. Adds the last name only if the first name doesn't already end with it. */
export function memberName(user: SignedInUser | null): string {
  const first = textOf(user?.person?.name ?? user?.name).trim();
  const last = textOf(user?.person?.lastname ?? user?.lastname).trim();
  const full = first.toLowerCase().endsWith(last.toLowerCase()) ? first : `${first} ${last}`.trim();
  return full || 'Sin nombre';
}
