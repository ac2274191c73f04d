import { keepPreviousData } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

import { api } from '@/core/api/client';
import { errorMessage } from '@/core/api/errors';
import { path } from '@/core/api/path';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { useCommunications } from '@/corvane/conversations/customer-threads/use-communications';
import {
  buildConversations,
  orderIdFromName,
} from '@/corvane/conversations/team-chats/conversation-list';
import { rowsIn } from '@/corvane/kit/data/list-of';
import { useReading } from '@/corvane/kit/data/use-fetched';
import type { ChatGroup, ChatUser } from '@/corvane/kit/messaging/records';
import { onChatEvent } from '@/corvane/live/chat-socket/chat-socket';

import { sortConversations, withoutGoneOrders } from './chat-list';
import { phoneRow } from './customer-rows';
import { refreshOnIncomingMessage } from './refresh-on-incoming-message';

/**
 * Team chats and customers' phone conversations, refetched when a message arrives or the user
 * returns. A search also finds customers that aren't loaded yet; `all` loads them all.
 */
export function useChats(search: string, all: boolean) {
  const workstation = useActiveWorkstation();
  const groups = useChatList<ChatGroup>('admin/chat/groups');
  const users = useChatList<ChatUser>(workstation && usersOf(workstation));
  const orders = useOrdersOf(groups.data ?? []);
  const customers = useCommunications(search, all);

  const refetches = {
    groupsRefetch: groups.refetch,
    usersRefetch: users.refetch,
    ordersRefetch: orders.refetch,
    commsRefetch: customers.refetch,
  };
  const onMessage = useEffectEvent(() => refreshOnIncomingMessage(refetches));
  useEffect(() => {
    const events = ['new_message_notification', 'registered'] as const;
    const stops = events.map((event) => onChatEvent(event, () => onMessage()));
    return () => stops.forEach((stop) => stop());
  }, []);

  const loading = !groups.data && !users.data && (groups.waiting || users.waiting);
  const chats = buildConversations(groups.data ?? [], users.data ?? []);
  const orderIds = orders.data && new Set(orders.data);
  const rows = [...withoutGoneOrders(chats, orderIds), ...customers.conversations.map(phoneRow)];
  return {
    rows: loading ? [] : sortConversations(rows),
    customers,
    loading,
    refreshing: groups.refreshing || users.refreshing,
    // Only a list that never loaded shows its error. A failed refetch keeps the cached rows.
    error: [groups, users].find(({ data }) => !data)?.error ?? null,
    refresh: () => Object.values(refetches).forEach((refetch) => refetch()),
  };
}

const usersOf = (workstation: number) => path`admin/chat/workstation/${workstation}/users`;

/** A chat list. Always stale, so that it is refetched each time the user returns. */
const useChatList = <Row extends object>(address: string | 0 | null) =>
  useReading({
    key: [address],
    read: async () => rowsIn<Row>((await api.get(address as string)).data),
    whyNot: (failure) => errorMessage(failure, 'Failed to load'),
    shown: !!address,
    staleTime: 0,
  });

/**
 * The ids of all orders. The list is large, so it is refetched only when the set of order chats
 * changes.
 */
function useOrdersOf(groups: ChatGroup[]) {
  const named = groups.map(({ name }) => orderIdFromName(name)).filter((id) => id !== null);
  return useReading({
    key: ['orders of chats', named.sort()],
    read: async () => {
      const { data } = await api.get('admin/orders', { params: { per_page: 'all' } });
      return rowsIn<{ id?: unknown }>(data).map(({ id }) => Number(id));
    },
    whyNot: '',
    shown: named.length > 0,
    staleTime: 'static',
    placeholderData: keepPreviousData,
  });
}
