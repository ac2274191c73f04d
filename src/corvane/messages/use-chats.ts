/*
 * Loads groups, users and order ids separately, then builds the first two into conversations,
 * drops those of gone orders and sorts the rest. A new message, or coming back to the screen,
 * refetches groups and users silently; `refresh` does so visibly and reloads the orders too.
 */
import { useEffect, useEffectEvent, useRef } from 'react';

import { path } from '@/core/api/path';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { buildConversations } from '@/corvane/chat/conversation-list';
import type { ChatGroup, ChatUser } from '@/corvane/chat/records';
import { onChatEvent } from '@/corvane/chat-socket/chat-socket';
import { listOf } from '@/corvane/data/list-of';
import { useQuery } from '@/corvane/data/use-query';
import { useIsFocused } from '@/corvane/navigation/router';

import { sortConversations, withoutGoneOrders } from './chat-list';

/** The chats with groups and people, kept fresh as messages arrive and when one comes back. */
export function useChats() {
  const workstation = useActiveWorkstation();
  const groups = useQuery('admin/chat/groups', undefined, listOf<ChatGroup>);
  const users = useQuery(
    workstation === null ? null : path`admin/chat/workstation/${workstation}/users`,
    undefined,
    listOf<ChatUser>,
  );
  const orders = useQuery('admin/orders', { per_page: 'all' }, idsOf);

  const refresh = (silent: boolean) => {
    groups.refetch(silent);
    users.refetch(silent);
  };
  // An effect event sees the latest queries, so the socket subscription can be made once, with no
  // dependencies.
  const refreshSilently = useEffectEvent(() => refresh(true));
  useEffect(() => onChatEvent('new_message_notification', () => refreshSilently()), []);

  const focused = useIsFocused();
  // Starts false, so the first focus doesn't refetch what the queries above are already loading.
  const wasAway = useRef(false);
  useEffect(() => {
    if (focused && wasAway.current) refreshSilently();
    wasAway.current = !focused;
  }, [focused]);

  const rows = buildConversations(groups.data ?? [], users.data ?? []);
  // Here it means that neither list has any data yet. Once one has arrived, its rows show while
  // the other still waits.
  const unread = !groups.data && !users.data;
  return {
    rows: sortConversations(withoutGoneOrders(rows, orders.data)),
    loading: unread && (groups.waiting || users.waiting),
    refreshing: groups.refreshing || users.refreshing,
    error: groups.error ?? users.error,
    refresh: () => {
      refresh(false);
      orders.refetch();
    },
  };
}

const idsOf = (body: unknown): ReadonlySet<number> =>
  new Set(listOf<{ id?: unknown }>(body).map(({ id }) => Number(id)));
