import { parseServerDate } from '@/core/dates/server-date';
import {
  conversationPreview,
  orderIdFromName,
  type Conversation,
} from '@/corvane/conversations/team-chats/conversation-list';

export type ChatFilter = 'all' | 'team' | 'clients' | 'orders' | 'rooms' | 'unread' | 'archived';

type IsArchived = (key: string) => boolean;

/** Whether a filter shows customers' phone conversations, which are loaded page by page. */
export const showsCustomers = (filter: ChatFilter): boolean =>
  !['team', 'orders', 'rooms'].includes(filter);

const CATEGORIES = { team: 'team', clients: 'client', orders: 'order', rooms: 'room' } as const;

/** Sorts rows newest first. Ties have a fixed order, so that rows don't jump. */
export function sortConversations(rows: Conversation[]): Conversation[] {
  const timed = rows.map((row) => ({
    row,
    time: parseServerDate(row.activityAt)?.getTime() ?? 0,
  }));
  return timed
    .sort((a, b) => b.time - a.time || (a.row.key < b.row.key ? -1 : 1))
    .map(({ row }) => row);
}

/** Hides the chats of orders that no longer exist, once the order ids are loaded. */
export const withoutGoneOrders = (
  rows: Conversation[],
  orderIds: ReadonlySet<number> | null,
): Conversation[] =>
  rows.filter(({ category, name }) => {
    const order = category === 'order' ? orderIdFromName(name) : null;
    return !orderIds || order === null || orderIds.has(order);
  });

/**
 * Counts the chats per tab. `customers` is the server's total, since only some of them are loaded.
 */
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
  // People without any message are listed only under their own tab.
  if (filter === 'all') return row.lastMessage !== null || isUnread(row);
  return row.category === CATEGORIES[filter];
}
