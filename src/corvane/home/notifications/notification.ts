import { isRecord, recordsOf, type Fields } from '@/core/api/answers';

/** A notification of the business area. The id of its record may be in one of several fields. */
export type BusinessNotification = {
  id: number | string;
  title?: string | null;
  type?: string | null;
  message?: string | null;
  body?: string | null;
  time_ago?: string | null;
  created_at?: string | null;
  is_read?: boolean;
  read_at?: string | null;
  entity_type?: string | null;
  action?: string | null;
  entity_id?: number | string | null;
  metadata?: Fields | null;
  data?: Fields | null;
};

export const isUnread = ({ is_read, read_at }: BusinessNotification): boolean =>
  typeof is_read === 'boolean' ? !is_read : read_at == null;

/** The notifications in a response: a bare array, a named list or a page. */
export function notificationsOf(body: unknown): BusinessNotification[] {
  if (!isRecord(body)) return recordsOf(body);
  const { data, notifications } = body;
  const within = isRecord(data) ? [data.data, data.notifications] : [];
  return recordsOf([data, notifications, ...within].find(Array.isArray));
}
