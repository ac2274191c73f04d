/*
 * Checks the texts, icons and colours of log rows with entries that lack fields, hold empty
 * strings or vary in letter case. These are the cases that reach the fallbacks.
 */
import { colors } from '@/corvane/kit/theme/tokens';

import type { AuditLogEntry, NotificationLogEntry } from './api';
import {
  actionColor,
  auditDetails,
  auditTitle,
  channelIcon,
  deliveryColor,
  deliveryDetails,
  deliveryTitle,
} from './entry-texts';

// "deleted and recreated" contains both "delet" and "creat", so this row fixes the order of the
// stems: "creat" is tried first.
test.each([
  ['deleted and recreated', colors.text],
  ['BULK_DELETE', colors.danger],
  ['status_updated', colors.warning],
  ['login', colors.textMuted],
  [null, colors.textMuted],
])('the action %s has the colour %s', (action, color) => expect(actionColor(action)).toBe(color));

// The empty last name must leave no space before the dot, and an entry without a date must show no
// dot at all.
test.each<[Partial<AuditLogEntry>, title: string, details: string]>([
  [{}, 'action', 'System'],
  [{ action: 'sent', entity_type: 'invoice' }, 'sent invoice', 'System'],
  [
    {
      description: 'Sent an invoice',
      person: { name: 'Dana', lastname: '' },
      created_at: '2026-03-04 15:00:00',
    },
    'Sent an invoice',
    'Dana · Mar 4, 2026',
  ],
])('%j reads "%s", "%s"', (entry, title, details) => {
  // The texts don't depend on the id. It is added only to make a complete entry.
  const whole = { id: 1, ...entry };
  expect([auditTitle(whole), auditDetails(whole)]).toEqual([title, details]);
});

// An empty subject counts as missing, so the title falls back to the channel, which keeps its
// capitals although the icon lookup ignores case.
test.each<[Partial<NotificationLogEntry>, title: string, details: string, icon: string]>([
  [{}, 'Notification', '—', 'ellipse-outline'],
  [{ channel: 'SMS', subject: '' }, 'SMS', '—', 'chatbubble-outline'],
  [
    { channel: 'push', notification_class: 'TaskAssigned', recipient_email: 'a@example.com' },
    'TaskAssigned',
    'a@example.com',
    'notifications-outline',
  ],
])('%j reads "%s", "%s"', (entry, title, details, icon) => {
  const whole = { id: 1, ...entry };
  expect([deliveryTitle(whole), deliveryDetails(whole), channelIcon(entry.channel)]).toEqual([
    title,
    details,
    icon,
  ]);
});

test.each([
  ['DELIVERED', colors.text],
  ['Bounced', colors.danger],
  ['queued', colors.textMuted],
])('the status %s has the colour %s', (status, color) => {
  expect(deliveryColor(status)).toBe(color);
});
