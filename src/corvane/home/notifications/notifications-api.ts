import { recordIn } from '@/core/api/answers';
import { deleteRecord } from '@/core/api/carry-out';
import { api, CHANGES_NOTHING } from '@/core/api/client';
import { path } from '@/core/api/path';
import { queryClient } from '@/corvane/kit/data/query-client';

type Id = number | string;

/** The number of unread notifications; 0 if the request fails. */
export async function fetchUnreadCount(): Promise<number> {
  try {
    const { data: body } = await api.get('admin/notifications/unread-count');
    return Number(recordIn(body).count) || 0;
  } catch {
    return 0;
  }
}

export async function markNotificationRead(id: Id): Promise<void> {
  await api.post('admin/notification/mark-as-read', { notification_id: id }, CHANGES_NOTHING);
  // Refetch only the notifications: the screen that the tapped one opens loads its own data anyway.
  await queryClient.invalidateQueries({ queryKey: ['admin/notifications'] });
}

export async function markAllNotificationsRead(): Promise<void> {
  await api.post('admin/notifications/mark-all-as-read', {});
}

export async function deleteNotification(id: Id): Promise<void> {
  await deleteRecord(path`admin/notifications/${id}`);
}
