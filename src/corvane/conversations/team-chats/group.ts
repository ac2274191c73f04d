import type { PersonPictures } from '@/core/ui/image-url';
import { fullName } from '@/corvane/kit/format/names';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import type { ChatUser, Id } from '@/corvane/kit/messaging/records';

export type GroupMember = {
  person_id: Id;
  full_name?: string | null;
  name?: string | null;
  lastname?: string | null;
  email?: string | null;
  photo_url?: string | null;
  avatar_url?: string | null;
  is_admin?: boolean;
  online?: boolean;
};

export const memberName = (member: GroupMember): string =>
  member.full_name?.trim() ||
  fullName(member.name, member.lastname, member.email || `#${member.person_id}`);

export const memberPicture = ({ photo_url, avatar_url }: GroupMember): string | undefined =>
  personAvatarUrl({ photo_url, image: avatar_url } satisfies PersonPictures);

/** The id that chats use for a user. */
export const userId = ({ person_id, id }: ChatUser): string => String(person_id ?? id ?? '');

export const userName = (user: ChatUser): string =>
  fullName(user.name, user.lastname, user.email || `#${userId(user)}`);

/** The users who can be added: neither AI agents nor current members. */
export function candidatesFor(users: ChatUser[], members: GroupMember[]): ChatUser[] {
  const inside = new Set(members.map(({ person_id }) => String(person_id)));
  return users.filter((user) => !user.is_ai && !inside.has(userId(user)));
}

/** Sorts group members with admins first, and otherwise keeps the server's order. */
export const adminsFirst = (members: GroupMember[]): GroupMember[] =>
  [...members].sort((a, b) => Number(!!b.is_admin) - Number(!!a.is_admin));
