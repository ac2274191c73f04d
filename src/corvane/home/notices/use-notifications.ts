/*
 * Gives a screen its notifications and the actions on them. Local marks for read and deleted rows
 * lie over the server's list, so a change shows before the request ends. Each action calls
 * `begin`, sends its request and calls `end`; a new list then clears the marks whose requests are
 * over.
 */
import { useState } from 'react';

import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { useQuery } from '@/corvane/kit/data/use-query';

import { isUnread, notificationsOf, type BusinessNotification } from './notification';
import {
  deleteNotification,
  markAllNotificationsRead,
  markNotificationRead,
} from './notifications-api';

export type NotificationFilter = 'all' | 'unread' | 'read';

type Ids = ReadonlySet<string>;
/**
 * Can be shared as a start value, because the helpers below build new sets and never change one.
 */
const NONE: Ids = new Set();
const idOf = ({ id }: BusinessNotification) => String(id);
const both = (some: Ids, others: Ids) => new Set([...some, ...others]);
const without = (ids: Ids, others: Ids) => new Set([...ids].filter((id) => !others.has(id)));

/** The notices under a filter. What is done to them shows at once; the next list says how it went. */
export function useNotifications(filter: NotificationFilter) {
  // For "all", the spread of `false` adds nothing, so no `read` parameter is sent.
  const params = { per_page: 50, ...(filter !== 'all' && { read: filter }) };
  const list = useQuery('admin/notifications', params, notificationsOf);
  const { data, refetch } = list;
  const marking = useOneAtATime();

  const [local, setLocal] = useState({ of: data, read: NONE, deleted: NONE, underWay: NONE });
  // Runs while rendering, so rows from a new list aren't shown with outdated marks. Storing the
  // new `data` in `of` stops it from repeating.
  if (local.of !== data) {
    // The server may have written the list before it heard of what is still under way.
    const kept = (ids: Ids) => new Set([...ids].filter((id) => local.underWay.has(id)));
    setLocal({ ...local, of: data, read: kept(local.read), deleted: kept(local.deleted) });
  }

  // The filter comes after the marks, so that a row just marked as read leaves the unread list at
  // once.
  const items = (data ?? [])
    .filter((item) => !local.deleted.has(idOf(item)))
    .map((item) =>
      local.read.has(idOf(item))
        ? { ...item, is_read: true, read_at: item.read_at ?? 'now' }
        : item,
    )
    .filter((item) => filter === 'all' || isUnread(item) === (filter === 'unread'));

  // Builds on the latest state, since actions on different rows can overlap.
  const begin = (what: 'read' | 'deleted', ids: Ids) =>
    setLocal((now) => ({
      ...now,
      [what]: both(now[what], ids),
      underWay: both(now.underWay, ids),
    }));
  const end = (ids: Ids) => setLocal((now) => ({ ...now, underWay: without(now.underWay, ids) }));

  const markRead = async (item: BusinessNotification) => {
    if (!isUnread(item)) return;
    const ids = new Set([idOf(item)]);
    begin('read', ids);
    const marked = await markNotificationRead(item.id).then(
      () => true,
      () => false,
    );
    // Comes before the refetch, so that the new list replaces this mark instead of keeping it.
    end(ids);
    if (marked) refetch();
  };

  const markAllRead = () =>
    marking.run(async () => {
      const ids = new Set((data ?? []).map(idOf));
      begin('read', ids);
      // The failure is caught here, so the marks are released and the list is fetched again in
      // either case.
      await markAllNotificationsRead().catch(() =>
        showAlert('Failed', 'Could not mark all as read.'),
      );
      end(ids);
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
    const ids = new Set([idOf(item)]);
    begin('deleted', ids);
    try {
      await deleteNotification(item.id);
      refetch();
    } catch {
      // Brings the row back, as the notification wasn't deleted.
      setLocal((now) => ({ ...now, deleted: without(now.deleted, ids) }));
      showAlert('Failed', 'Could not delete the notification.');
    }
    end(ids);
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
