import { parseServerDate } from '@/core/dates/server-date';
import { fullName } from '@/corvane/kit/format/names';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import type { ChatGroup, ChatUser, Id, LastMessage } from '@/corvane/kit/messaging/records';
import type { Href } from '@/corvane/kit/navigation/router';

/** A row in the list of all chats. */
export type Conversation = {
  /** The row's key, also used to archive it. */
  key: string;
  id: Id;
  kind: 'group' | 'direct';
  category: 'order' | 'room' | 'client' | 'team';
  name: string;
  image: string | null;
  lastMessage: LastMessage | null;
  unreadCount: number;
  activityAt: string | null;
  /** The route that a tap opens. Only set if that isn't a team chat. */
  href?: Href;
};

/** Merges groups and people into one list, sorted by last activity, then by unread count. */
export function buildConversations(groups: ChatGroup[], users: ChatUser[]): Conversation[] {
  return [...groups.map(groupRow), ...users.map(directRow)].sort(
    (a, b) => activityOf(b) - activityOf(a) || b.unreadCount - a.unreadCount,
  );
}

const activityOf = (row: Conversation) => parseServerDate(row.activityAt)?.getTime() ?? 0;

function groupRow(group: ChatGroup): Conversation {
  const name = group.name || `Group #${group.id}`;
  const shared = sharedFields(group);
  return {
    ...shared,
    key: `group_${group.id}`,
    id: group.id,
    kind: 'group',
    category: /^\s*order\s*#/i.test(name) ? 'order' : 'room',
    name,
    activityAt: shared.activityAt ?? group.updated_at ?? group.created_at ?? null,
  };
}

function directRow(user: ChatUser): Conversation {
  const id = user.person_id ?? user.user_id ?? user.id ?? '';
  const role = (typeof user.role === 'string' ? user.role : user.role?.name) ?? '';
  return {
    ...sharedFields(user),
    key: `direct_${id}`,
    id,
    kind: 'direct',
    category: !user.is_ai && /client|customer/i.test(role) ? 'client' : 'team',
    name: fullName(user.name, user.lastname, user.email || `User #${id}`),
  };
}

function sharedFields(record: ChatGroup | ChatUser) {
  const last = record.last_message ?? record.lastMessage ?? null;
  return {
    image: personAvatarUrl(record) ?? null,
    lastMessage: last,
    unreadCount: record.unread_count ?? 0,
    activityAt: last?.created_at ?? last?.timestamp ?? last?.updated_at ?? null,
  };
}

export function conversationPreview({ kind, lastMessage }: Conversation): string {
  const text = lastMessage?.message?.trim();
  if (!text) return kind === 'group' ? 'No messages yet' : 'Tap to start chatting';
  const sender = kind === 'group' && lastMessage?.sender_name?.trim();
  return sender ? `${sender}: ${text}` : text;
}

/** The id of the order that a group belongs to, taken from a name such as "Order #12". */
export function orderIdFromName(name: string | null | undefined): number | null {
  const number = /^\s*order\s*#\s*(\d+)/i.exec(name ?? '')?.[1];
  return number ? Number(number) : null;
}
