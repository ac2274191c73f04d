import { useEffect, useEffectEvent } from 'react';

import { path } from '@/core/api/path';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { useCommunications } from '@/corvane/conversations/customer-threads/use-communications';
import { buildConversations } from '@/corvane/conversations/team-chats/conversation-list';
import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import type { ChatGroup, ChatUser } from '@/corvane/kit/messaging/records';
import { useOnReturn } from '@/corvane/kit/navigation/use-on-return';
import { onChatEvent } from '@/corvane/live/chat-socket/chat-socket';

import { sortConversations, withoutGoneOrders } from './chat-list';
import { phoneRow } from './customer-rows';
import { refreshOnFocus, refreshOnIncomingMessage } from './silent-refresh';

/**
 * The chats with groups and people and the phone conversations with customers, kept fresh as messages
 * arrive and when one comes back. A search reaches customers that are not loaded yet; `all` loads them all.
 */
export function useChats(search: string, all: boolean) {
  const workstation = useActiveWorkstation();
  const groups = useQuery('admin/chat/groups', undefined, listOf<ChatGroup>);
  const users = useQuery(
    workstation === null ? null : usersOf(workstation),
    undefined,
    listOf<ChatUser>,
  );
  const orders = useQuery('admin/orders', { per_page: 'all' }, idsOf);
  const customers = useCommunications(search, all);

  const refetches = {
    groupsRefetch: groups.refetch,
    usersRefetch: users.refetch,
    ordersRefetch: orders.refetch,
    commsRefetch: customers.refetch,
  };
  const onMessage = useEffectEvent(() => refreshOnIncomingMessage(refetches));
  useEffect(() => onChatEvent('new_message_notification', () => onMessage()), []);
  useOnReturn(() => refreshOnFocus(refetches));

  const loading = !groups.data && !users.data && (groups.waiting || users.waiting);
  const chats = buildConversations(groups.data ?? [], users.data ?? []);
  const rows = [...withoutGoneOrders(chats, orders.data), ...customers.conversations.map(phoneRow)];
  return {
    rows: loading ? [] : sortConversations(rows),
    customers,
    loading,
    refreshing: groups.refreshing || users.refreshing,
    // What was read once stays when it can't be read again. What never came is missing, and says so.
    error: [groups, users].find(({ data }) => !data)?.error ?? null,
    refresh: () => Object.values(refetches).forEach((refetch) => void refetch()),
  };
}

const usersOf = (workstation: number) => path`admin/chat/workstation/${workstation}/users`;

const idsOf = (body: unknown): ReadonlySet<number> =>
  new Set(listOf<{ id?: unknown }>(body).map(({ id }) => Number(id)));
