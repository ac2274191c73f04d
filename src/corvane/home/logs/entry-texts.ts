/*
 * Turns entries of the audit log and the notification log into the titles, second lines, icons and
 * colours of their rows. Fields may be missing, so each function ends in a fallback. Both kinds of
 * second line go through `withDay`, which adds the date.
 */
import { fullName } from '@/corvane/kit/format/names';
import { formatDate } from '@/corvane/kit/format/written-dates';
import type { IconName } from '@/corvane/kit/icons/icon';
import { colors } from '@/corvane/kit/theme/tokens';

import type { AuditLogEntry, NotificationLogEntry } from './api';

/** Colours of actions, by a part of the action's name. The first match applies. */
const ACTION_COLORS = [
  ['creat', colors.text],
  ['delet', colors.danger],
  ['updat', colors.warning],
] as const;

/**
 * Stems match anywhere in the lowercased action: "BULK_DELETE" contains "delet" and gets the
 * danger colour. A missing action becomes an empty string, which contains no stem and is muted.
 */
export function actionColor(action: AuditLogEntry['action']): string {
  const words = (action ?? '').toLowerCase();
  return ACTION_COLORS.find(([stem]) => words.includes(stem))?.[1] ?? colors.textMuted;
}

/**
 * An empty description counts as missing. Without an entity type the template ends in a space,
 * which `trim` removes: "action " becomes "action".
 */
export const auditTitle = ({ description, action, entity_type }: AuditLogEntry): string =>
  description || `${action || 'action'} ${entity_type ?? ''}`.trim();

/** A log entry's second line: the user who performed the action, and the date. */
export function auditDetails({ person, created_at }: AuditLogEntry): string {
  return withDay(fullName(person?.name, person?.lastname, 'System'), created_at);
}

/**
 * Keys must be lowercase, because `channelIcon` lowercases the channel before the lookup.
 */
const CHANNEL_ICONS = new Map<string, IconName>([
  ['email', 'mail-outline'],
  ['push', 'notifications-outline'],
  ['sms', 'chatbubble-outline'],
]);

export const channelIcon = (channel: NotificationLogEntry['channel']): IconName =>
  CHANNEL_ICONS.get((channel ?? '').toLowerCase()) ?? 'ellipse-outline';

export const deliveryTitle = (entry: NotificationLogEntry): string =>
  entry.subject || entry.notification_class || entry.channel || 'Notification';

/** A log entry's second line: the message's recipient, and the date. */
export const deliveryDetails = ({ recipient_email, created_at }: NotificationLogEntry): string =>
  withDay(recipient_email || '—', created_at);

/**
 * `as const` makes each pair a tuple, which the Map constructor needs for its types. Unlike the
 * action stems, a status must match a whole key.
 */
const STATUS_COLORS = new Map<string, string>([
  ...['sent', 'success', 'delivered'].map((status) => [status, colors.text] as const),
  ...['failed', 'error', 'bounced'].map((status) => [status, colors.danger] as const),
]);

export const deliveryColor = (status: NotificationLogEntry['status']): string =>
  STATUS_COLORS.get((status ?? '').toLowerCase()) ?? colors.textMuted;

/**
 * Without a date the text stands alone, with no dot after it.
 */
const withDay = (text: string, day: string | null | undefined) =>
  day ? `${text} · ${formatDate(day)}` : text;
