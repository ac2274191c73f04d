/*
 * Checks how chat rows are sorted, filtered and counted, using small hand-made lists. Results are
 * compared by key, so a failure shows which chats came out and in what order.
 */
import type { Conversation } from '@/corvane/conversations/team-chats/conversation-list';

import {
  countChats,
  sortConversations,
  visibleChats,
  withoutGoneOrders,
  type ChatFilter,
} from './chat-list';

/**
 * By default a read room with a message and no time. The key is also the name, so a search can
 * find a row by it.
 */
const row = (key: string, more: Partial<Conversation> = {}): Conversation => ({
  key,
  id: key,
  kind: 'group',
  category: 'room',
  name: key,
  image: null,
  lastMessage: { message: 'Hello' },
  unreadCount: 0,
  activityAt: null,
  ...more,
});
const keys = (rows: Conversation[]) => rows.map(({ key }) => key);

// The rows b and c share a time, while a and d have none, which counts as 0. Both pairs are
// therefore ordered by key, wherever they stood in the input.
test('the latest chat stands first, and equal ones keep their places', () => {
  const at = '2025-03-05 12:00:00';
  const rows = [row('d'), row('c', { activityAt: at }), row('a'), row('b', { activityAt: at })];
  expect(keys(sortConversations(rows))).toEqual(['b', 'c', 'a', 'd']);
});

test('the chat of an order goes with its order, once the orders are known', () => {
  const order = (name: string) => row(name, { name, category: 'order' });
  const rows = [order('order # 12'), order('Order #13 Stools'), order('Order #new'), row('Room')];
  expect(withoutGoneOrders(rows, null)).toEqual(rows);
  expect(keys(withoutGoneOrders(rows, new Set([12])))).toEqual([
    'order # 12',
    'Order #new',
    'Room',
  ]);
});

/**
 * Owen has no message and nothing unread, so "all" leaves him out and "team" shows him. "Old room"
 * is archived, so searching for "old" under "all" finds nothing.
 */
const CHATS = [
  row('Cutting room', { unreadCount: 2 }),
  row('Order #12', { category: 'order', lastMessage: { message: 'Table 2 is free' } }),
  row('Owen', { kind: 'direct', category: 'team', lastMessage: null }),
  row('Ada', { kind: 'direct', category: 'client' }),
  row('Old room', { unreadCount: 1 }),
];
const isArchived = (key: string) => key === 'Old room';

test.each<[ChatFilter, string, string[]]>([
  ['all', '', ['Cutting room', 'Order #12', 'Ada']],
  ['team', '', ['Owen']],
  ['clients', '', ['Ada']],
  ['orders', '', ['Order #12']],
  ['rooms', '', ['Cutting room']],
  ['unread', '', ['Cutting room']],
  ['archived', '', ['Old room']],
  ['all', ' TABLE ', ['Order #12']],
  ['all', 'old', []],
])('%s with "%s"', (filter, search, shown) => {
  expect(keys(visibleChats(CHATS, filter, search, isArchived))).toEqual(shown);
});

// There are two rooms and two unread chats, but one of each is the archived "Old room", which
// leaves 1.
test('what is archived is not counted, and customers as the server counts them', () => {
  const counts = { team: 1, clients: 1, orders: 1, rooms: 1, unread: 1 };
  expect(countChats(CHATS, isArchived)).toEqual(counts);
  expect(countChats(CHATS, isArchived, 60)).toEqual({ ...counts, clients: 60 });
});
