import { parseServerDate } from '@/core/dates/server-date';
import {
  conversationPreview,
  orderIdFromName,
  type Conversation,
} from '@/corvane/conversations/team-chats/conversation-list';

export type ChatFilter = 'all' | 'team' | 'clients' | 'orders' | 'rooms' | 'unread' | 'archived';

type IsArchived = (key: string) => boolean;

/** Whether customers' phone conversations stand in a view, of which the server has more to load. */
export const showsCustomers = (filter: ChatFilter): boolean =>
  !['team', 'orders', 'rooms'].includes(filter);

const CATEGORIES = { team: 'team', clients: 'client', orders: 'order', rooms: 'room' } as const;

/** The latest first; what came at the same time has an order of its own, so that rows stay in place. */
export function sortConversations(rows: Conversation[]): Conversation[] {
  const timed = rows.map((row) => ({
    row,
    time: parseServerDate(row.activityAt)?.getTime() ?? 0,
  }));
  return timed
    .sort((a, b) => b.time - a.time || (a.row.key < b.row.key ? -1 : 1))
    .map(({ row }) => row);
}

/** The chats of orders that are no longer there are left out, as soon as the orders are known. */
export const withoutGoneOrders = (
  rows: Conversation[],
  orderIds: ReadonlySet<number> | null,
): Conversation[] =>
  rows.filter(({ category, name }) => {
    const order = category === 'order' ? orderIdFromName(name) : null;
    return !orderIds || order === null || orderIds.has(order);
  });

/** Of the customers only some are loaded: the server says how many there are. */
export function countChats(rows: Conversation[], isArchived: IsArchived, customers = 0) {
  const current = rows.filter(({ key }) => !isArchived(key));
  const of = (category: Conversation['category']) =>
    current.filter((row) => row.category === category).length;
  return {
    team: of('team'),
    clients: customers || of('client'),
    orders: of('order'),
    rooms: of('room'),
    unread: current.filter(isUnread).length,
  };
}

export const isUnread = ({ unreadCount }: Conversation): boolean => unreadCount > 0;

export function visibleChats(
  rows: Conversation[],
  filter: ChatFilter,
  search: string,
  isArchived: IsArchived,
): Conversation[] {
  const words = search.trim().toLowerCase();
  return rows.filter(
    (row) =>
      isArchived(row.key) === (filter === 'archived') &&
      passes(row, filter) &&
      [row.name, conversationPreview(row)].some((text) => text.toLowerCase().includes(words)),
  );
}

function passes(row: Conversation, filter: ChatFilter): boolean {
  if (filter === 'archived') return true;
  if (filter === 'unread') return isUnread(row);
  // People one never wrote with stand under their own tab only.
  if (filter === 'all') return row.lastMessage !== null || isUnread(row);
  return row.category === CATEGORIES[filter];
}
