/*
 * Loads the notifications and lays the user's own changes over them before the server's list
 * reflects them. Deletions and marking all as read are tracked as named jobs, single opened
 * notifications as ids in state. The rows are derived from the loaded list, the jobs and those ids
 * on each render.
 */
import { useState } from 'react';

import { askToConfirm } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { quietRows, rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { useQuery } from '@/corvane/kit/data/use-query';

import { isUnread, notificationsOf, type BusinessNotification } from './notification';
import {
  deleteNotification,
  markAllNotificationsRead,
  markNotificationRead,
} from './notifications-api';

export type NotificationFilter = 'all' | 'unread' | 'read';

const READ_ALL = 'read all';

/** Loads the notifications that match a filter. Marking as read and deleting show at once. */
export function useNotifications(filter: NotificationFilter) {
  const params = { per_page: 50, ...(filter !== 'all' && { read: filter }) };
  const list = useQuery('admin/notifications', params, notificationsOf);
  const { jobs, run } = useJobs('notifications', 'Notifications');
  const { run: askOnce } = useOneAtATime();
  const [opened, setOpened] = useState<BusinessNotification['id'][]>([]);

  // A job counts as done as soon as it exists and hasn't failed. If a deletion fails, its row
  // comes back.
  const isDone = (deed: string) =>
    jobs.some(({ name, status }) => name === deed && status !== 'failed');
  const markingAll = isDone(READ_ALL);
  // Marking comes before the last filter, so under "unread" an opened notification disappears at
  // once. The text "now" is never parsed here; it only makes `read_at` non-null.
  const items = list.data
    ?.filter(({ id }) => !isDone(`delete ${id}`))
    .map((item) =>
      markingAll || opened.includes(item.id)
        ? { ...item, is_read: true, read_at: item.read_at ?? 'now' }
        : item,
    )
    .filter((item) => filter === 'all' || isUnread(item) === (filter === 'unread'));

  return {
    rows: quietRows(rowsOfQuery({ ...list, data: items ?? null })),
    markRead: (item: BusinessNotification) => {
      if (!isUnread(item)) return;
      setOpened([...opened, item.id]);
      markNotificationRead(item.id).catch(() => undefined);
    },
    markingAll,
    markAllRead: () =>
      run(READ_ALL, markAllNotificationsRead, 'Failed', { whyNot: 'Could not mark all as read.' }),
    remove: ({ id }: BusinessNotification) =>
      askOnce(async () => {
        const agreed = await askToConfirm({
          title: 'Delete notification',
          message: 'Remove this notification?',
          action: 'Delete',
          cancel: 'Cancel',
          destructive: true,
        });
        if (!agreed) return;
        const whyNot = 'Could not delete the notification.';
        // The name must match the one that `items` looks for: id 7 gives "delete 7". The job isn't
        // awaited, so `askOnce` is held up only by the dialog.
        void run(`delete ${id}`, () => deleteNotification(id), 'Failed', { whyNot, stays: true });
      }),
  };
}
