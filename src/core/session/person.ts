import type { SignedInUser } from './types';

/** Who the user is to other people: the member, the chat partner, the caller. As the server sent it. */
export function personIdOf(user: SignedInUser | null | undefined): number | string | null {
  return user?.person?.id ?? user?.person_id ?? user?.person_admin_id ?? null;
}
