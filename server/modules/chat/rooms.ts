import type { ChatAttachment, ChatMessage } from '@/corvane/kit/messaging/records';

import { ago } from '../../clock';
import type { World } from '../../types';
import { readAlong } from '../firm-notifications';

/** The people of a chat: the members of a group, or two who write to each other. */
export type Room = { group: number } | { between: [number, number] };

export type Group = {
  id: number;
  name: string;
  description: string;
  /** File name of the group's picture. */
  photo: string | null;
  members: number[];
  admins: number[];
  /** The id of the order whose team the group is for. */
  order?: number;
  created_at: string;
  updated_at: string;
};

type Read = { person_id: number; read_at: string };

export type Message = ChatMessage & {
  id: number;
  message: string;
  chat_type: 'group' | 'individual';
  chat_group_id: number | null;
  /** The sender's id. */
  person_id: number;
  outgoing_person_id: number;
  incoming_person_id: number | null;
  created_at: string;
  attachments: ChatAttachment[];
  reads: Read[];
};

/** The events that the chat socket sends to connected apps. */
export type News = {
  message: [Message];
  presence: [{ person_id: number; online: boolean; at: string }];
  typing: [{ person: number; room: Room; on: boolean }];
  read: [{ person: number; room: Room; at: string; messageIds: number[] }];
};

export const membersOf = ({ chat }: World, room: Room): number[] =>
  'between' in room
    ? room.between
    : (chat.groups.find(({ id }) => id === room.group)?.members ?? []);

export const roomOf = (message: Message): Room =>
  message.chat_group_id === null
    ? { between: [message.person_id, message.incoming_person_id ?? message.person_id] }
    : { group: message.chat_group_id };

export function isIn(room: Room, message: Message): boolean {
  if ('group' in room) return message.chat_group_id === room.group;
  const [one, other] = room.between;
  const { person_id: from, incoming_person_id: to } = message;
  return (from === one && to === other) || (from === other && to === one);
}

export const personOf = ({ chat }: World, id: number) =>
  chat.people.find(({ person_id }) => person_id === id);

/** Sets whether a person is online, and informs the connected apps. */
export function setOnline({ chat }: World, person_id: number, online: boolean) {
  if (chat.online.has(person_id) === online) return;
  const at = ago();
  if (online) chat.online.add(person_id);
  else chat.online.delete(person_id);
  chat[online ? 'lastActive' : 'lastSeen'].set(person_id, at);
  chat.news.emit('presence', { person_id, online, at });
}

/** Stores a message and brings it to everyone in the room. */
export function sendMessage(
  world: World,
  from: number,
  room: Room,
  text: string,
  more: { client_token?: string; attachments?: ChatAttachment[] } = {},
): Message {
  const { chat } = world;
  const [group, recipient] =
    'group' in room ? [room.group, null] : [null, room.between.find((id) => id !== from) ?? from];
  const message: Message = {
    id: (chat.messages.at(-1)?.id ?? 7000) + 1,
    message: text,
    chat_type: group ? 'group' : 'individual',
    chat_group_id: group,
    person_id: from,
    outgoing_person_id: from,
    incoming_person_id: recipient,
    person: senderRecord(world, from),
    created_at: ago(),
    attachments: [],
    reads: [],
    ...more,
  };
  chat.messages.push(message);
  chat.lastActive.set(from, message.created_at);
  chat.news.emit('message', message);
  return message;
}

function senderRecord(world: World, id: number) {
  const { name, lastname, image_path } = personOf(world, id) ?? {};
  return { id, name, lastname, image_path };
}

export const isUnread = (message: Message, person: number) =>
  message.person_id !== person && !message.reads.some(({ person_id }) => person_id === person);

/** Marks messages of a room as read by a person: the given ones, or all if none are given. */
export function markRead(world: World, person: number, room: Room, messageIds: number[] = []) {
  const at = ago();
  for (const message of world.chat.messages) {
    const meant = !messageIds.length || messageIds.includes(message.id);
    if (meant && isIn(room, message) && isUnread(message, person)) {
      message.reads.push({ person_id: person, read_at: at });
    }
  }
  readAlong(world, person, ({ chat_group_id, outgoing_person_id }) =>
    'group' in room
      ? chat_group_id === room.group
      : !chat_group_id && outgoing_person_id === room.between.find((id) => id !== person),
  );
  world.chat.news.emit('read', { person, room, at, messageIds });
}

export const setTyping = ({ chat }: World, person: number, room: Room, on = true) =>
  chat.news.emit('typing', { person, room, on });
