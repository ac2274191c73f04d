/*
 * Picks an icon by searching a notification's kind for the parts in a table, from top to bottom,
 * with a general icon if none occurs.
 */
import type { IconName } from '@/corvane/kit/icons/icon';

import type { BusinessNotification } from './notification';

/** Icons by a part of the notification's type. The first match applies. */
const ICONS: [parts: string[], icon: IconName][] = [
  [['estimate'], 'document-text'],
  [['invoice'], 'receipt'],
  [['work_order'], 'construct'],
  [['order'], 'cube'],
  [['task'], 'checkbox'],
  [['chat', 'message'], 'chatbubbles'],
  [['sms', 'call', 'voicemail'], 'call'],
  [['client', 'contact', 'person'], 'person'],
  [['lead'], 'search'],
  [['opportunit'], 'trending-up'],
  [['vendor'], 'storefront'],
  [['role'], 'ribbon'],
  [['report'], 'trending-up'],
  [['time', 'break'], 'time'],
];

export function notificationIcon({ entity_type, action, type }: BusinessNotification): IconName {
  const kind = String(entity_type ?? action ?? type ?? '').toLowerCase();
  // "work_order_assigned" contains both "work_order" and "order". It gets "construct", because
  // that row comes before the one for "order".
  const match = ICONS.find(([parts]) => parts.some((part) => kind.includes(part)));
  return match?.[1] ?? 'notifications';
}
