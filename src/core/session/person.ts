import type { SignedInUser } from './types';

/**
 * The user's person id, which identifies them in the community, chats and calls. May be a string.
 */
export function personIdOf(user: SignedInUser | null | undefined): number | string | null {
  return user?.person?.id ?? user?.person_id ?? user?.person_admin_id ?? null;
}
