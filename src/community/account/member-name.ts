import { textOf } from '@/core/api/answers';
import type { SignedInUser } from '@/core/session/types';

/** What a member is called. Some first names already come with the last name at their end. */
export function memberName(user: SignedInUser | null): string {
  const first = textOf(user?.person?.name ?? user?.name).trim();
  const last = textOf(user?.person?.lastname ?? user?.lastname).trim();
  const full = first.toLowerCase().endsWith(last.toLowerCase()) ? first : `${first} ${last}`.trim();
  return full || 'Sin nombre';
}
