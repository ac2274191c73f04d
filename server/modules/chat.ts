/*
 * Keeps a chat in memory and serves it over HTTP. `seed` builds the state that the other functions
 * find under `world.chat`. A posted message passes the membership check in `paths`, then
 * `sendMessage` stores it, marks the sender as active and emits it on `news`; `setOnline` reports
 * presence on the same emitter. Node calls the listeners synchronously, and both functions emit
 * last, so a listener already sees the new state.
 */
import { EventEmitter } from 'node:events';

import { refuse } from '../answers';
import { ago, HOUR } from '../clock';
import type { Api, World } from '../types';

/** The people of a chat: the members of a group, or two who write to each other. */
export type Room = { group: number } | { between: [number, number] };

/**
 * `sendMessage` fills in either `chat_group_id` or `incoming_person_id` and leaves the other null,
 * unless its `more` argument says otherwise.
 */
export type Message = {
  id: number;
  message: string;
  client_token?: string;
  chat_type: 'group' | 'individual';
  chat_group_id: number | null;
  /** Who sent it. */
  person_id: number;
  outgoing_person_id: number;
  incoming_person_id: number | null;
  person: { id: number; name: string; lastname: string };
  created_at: string;
  attachments: object[];
  reads: { person_id: number; read_at: string }[];
};

type News = { message: [Message]; presence: [{ person_id: number; online: boolean; at: string }] };

export function seed() {
  return {
    groups: [
      { id: 61, name: 'Order #1042 Booths', members: [104, 105] },
      { id: 62, name: 'Cutting room', members: [104, 105] },
    ],
    messages: [] as Message[],
    online: new Set([107, 108, 113]),
    lastSeen: new Map([[102, ago(3 * HOUR)]]),
    lastActive: new Map<number, string>(),
    /** Service tokens by the person they were made for. */
    tokens: new Map<string, number>(),
    /** What the chat socket passes on to people as it happens. */
    news: new EventEmitter<News>(),
  };
}

/**
 * An unknown group gives an empty list rather than an error, so a membership check on it simply
 * fails. The array is the room's own, not a copy: changing it changes the room.
 */
export const membersOf = (world: World, room: Room): number[] =>
  'between' in room
    ? room.between
    : (world.chat.groups.find(({ id }) => id === room.group)?.members ?? []);

/** A person came or went. */
export function setOnline({ chat }: World, person_id: number, online: boolean) {
  // Repeating the current state must not move the recorded time or emit a second event.
  if (chat.online.has(person_id) === online) return;
  const at = ago();
  if (online) chat.online.add(person_id);
  else chat.online.delete(person_id);
  // Coming online is recorded in `lastActive`, going offline in `lastSeen`. The event carries the
  // same time as the map.
  chat[online ? 'lastActive' : 'lastSeen'].set(person_id, at);
  chat.news.emit('presence', { person_id, online, at });
}

/** Stores a message and brings it to everyone in the room. */
export function sendMessage(world: World, from: number, room: Room, text: string, more = {}) {
  const { chat, accounts } = world;
  const sender = accounts.find(({ personId }) => personId === from);
  // Between 104 and 105, a message from 104 goes to 105. If both ends are 104, `find` has no other
  // person to return and the sender is also the recipient.
  const [group, recipient] =
    'group' in room ? [room.group, null] : [null, room.between.find((id) => id !== from) ?? from];
  // Ids follow from the length of the list: 7001 for the first message, 7003 for the third. They
  // stay unique only while no message is removed. `more` is spread last, so it can replace every
  // field above it.
  const message: Message = {
    id: 7001 + chat.messages.length,
    message: text,
    chat_type: group ? 'group' : 'individual',
    chat_group_id: group,
    person_id: from,
    outgoing_person_id: from,
    incoming_person_id: recipient,
    person: { id: from, name: sender?.name ?? '', lastname: sender?.lastname ?? '' },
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

export function paths(api: Api) {
  api.get('/admin/chat/presence', (c) => {
    const { online, lastSeen, lastActive } = c.get('world').chat;
    return c.json({
      data: {
        online: [...online],
        last_seen: Object.fromEntries(lastSeen),
        last_active: Object.fromEntries(lastActive),
      },
    });
  });

  api.post('/admin/chat/send-message', (c) => {
    const { message, chat_type, chat_group_id, incoming_person_id } = c.get('body');
    const { personId } = c.get('account');
    const room: Room =
      chat_type === 'group'
        ? { group: Number(chat_group_id) }
        : { between: [personId, Number(incoming_person_id)] };
    // A group id that isn't a number becomes NaN, which matches no group, so it ends in the same
    // 404 as a group the person isn't in.
    if (!membersOf(c.get('world'), room).includes(personId)) refuse(404, 'Chat not found.');
    return c.json({ data: sendMessage(c.get('world'), personId, room, message) });
  });
}

/** Beside the versioned paths: the token with which a person makes themselves known to the chat. */
export function chatTokenPath(api: Api) {
  api.get('/microservice-token', (c) => {
    const { tokens } = c.get('world').chat;
    // The count runs over all people: if 104 asks first and 105 next, they get `service-104-1` and
    // `service-105-2`. Asking again adds a token and keeps the earlier ones.
    const token = `service-${c.get('account').personId}-${tokens.size + 1}`;
    tokens.set(token, c.get('account').personId);
    return c.json({ token });
  });
}
