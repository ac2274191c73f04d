/*
 * Lays the user's own changes over the fetched notices so that a tap shows before the server
 * answers. Read marks and deletions are kept as sets of ids beside the very list they were made
 * on; the rows are computed from both at each render. An action first changes the sets, then calls
 * the server, then refetches, and a different list drops the sets.
 */
import { useState } from 'react';

import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { useQuery } from '@/corvane/data/use-query';

import { isUnread, notificationsOf, type BusinessNotification } from './notification';
import {
  deleteNotification,
  markAllNotificationsRead,
  markNotificationRead,
} from './notifications-api';

export type NotificationFilter = 'all' | 'unread' | 'read';

/**
 * The two sets are shared by each reset, so they must never be changed in place; updates build new
 * ones.
 */
const NOTHING = { read: new Set<string>(), deleted: new Set<string>() };
const idOf = ({ id }: BusinessNotification) => String(id);
const without = (ids: Set<string>, id: string) => new Set([...ids].filter((other) => other !== id));

/** The notices under a filter. What is done to them shows at once; the next list says how it went. */
export function useNotifications(filter: NotificationFilter) {
  const params = { per_page: 50, ...(filter !== 'all' && { read: filter }) };
  const list = useQuery('admin/notifications', params, notificationsOf);
  const { data, refetch } = list;
  const marking = useOneAtATime();

  const [local, setLocal] = useState({ of: data, ...NOTHING });
  // Setting state during render makes React render again at once, before old marks can be shown
  // over new data.
  if (local.of !== data) setLocal({ of: data, ...NOTHING });

  // The filter comes last so that it judges the overlaid row: a notice just marked read is tested
  // with is_read true.
  const items = (data ?? [])
    .filter((item) => !local.deleted.has(idOf(item)))
    .map((item) =>
      local.read.has(idOf(item))
        ? { ...item, is_read: true, read_at: item.read_at ?? 'now' }
        : item,
    )
    .filter((item) => filter === 'all' || isUnread(item) === (filter === 'unread'));

  const showAsRead = (read: BusinessNotification[]) =>
    setLocal((now) => ({ ...now, read: new Set([...now.read, ...read.map(idOf)]) }));

  const markRead = (item: BusinessNotification) => {
    if (!isUnread(item)) return;
    showAsRead([item]);
    markNotificationRead(item.id).then(
      () => refetch(),
      () => undefined,
    );
  };

  const markAllRead = () =>
    marking.run(async () => {
      showAsRead(data ?? []);
      await markAllNotificationsRead().catch(() =>
        showAlert('Failed', 'Could not mark all as read.'),
      );
      // Runs after a failure too, since the catch above ends in an alert; a different list then
      // clears marks the server didn't take.
      refetch();
    });

  const remove = async (item: BusinessNotification) => {
    const agreed = await askToConfirm({
      title: 'Delete notification',
      message: 'Remove this notification?',
      action: 'Delete',
      cancel: 'Cancel',
      destructive: true,
    });
    if (!agreed) return;
    const id = idOf(item);
    setLocal((now) => ({ ...now, deleted: new Set([...now.deleted, id]) }));
    try {
      await deleteNotification(item.id);
      refetch();
    } catch {
      // Takes back this one id from the current state, so other deletions still under way stay
      // hidden.
      setLocal((now) => ({ ...now, deleted: without(now.deleted, id) }));
      showAlert('Failed', 'Could not delete the notification.');
    }
  };

  const rows = {
    items,
    loading: list.waiting,
    refreshing: list.refreshing,
    // Rows that are there stay, and say nothing of a list that didn't come.
    error: items.length > 0 ? null : list.error,
    refresh: () => refetch(),
  };
  return { rows, markRead, markAllRead, markingAll: marking.busy, remove };
}
