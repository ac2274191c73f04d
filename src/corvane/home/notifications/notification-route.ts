/*
 * Turns a notification into a path within the app. The fields from its nested records are first
 * merged into one flat record, and the kind is reduced to one text. Word checks on that text then
 * choose a builder for chats, phone numbers or daily reports, or a place in a table that is joined
 * with the record's id.
 */
import { isRecord, textOf, type Fields } from '@/core/api/answers';
import { path } from '@/core/api/path';

import type { BusinessNotification } from './notification';

/**
 * The route of the record that a notification is about, such as an order. Null if there is none.
 */
export function routeForNotification(notification: BusinessNotification): string | null {
  const metadata = isRecord(notification.metadata) ? notification.metadata : {};
  const nested = isRecord(metadata.data) ? metadata.data : {};
  const own = isRecord(notification.data) ? notification.data : {};
  // The type in `metadata` goes before the notification's own. With `??`, an empty string also
  // ends the search.
  const kind =
    notification.entity_type ?? notification.action ?? metadata.type ?? notification.type;
  // Later spreads win: `data` over `metadata` over `metadata.data`. The two ids come last and
  // replace the merged ones even when undefined, so an `entity_id` found only in `data` is
  // dropped.
  return resolveRoute(textOf(kind), {
    ...nested,
    ...metadata,
    ...own,
    entity_id: notification.entity_id ?? nested.entity_id ?? metadata.entity_id,
    order_id: metadata.order_id ?? nested.order_id ?? notification.entity_id,
  });
}

/**
 * Finds the route by words in the notification's kind, such as "order". A kind can contain several
 * of them, so the order of the checks matters.
 */
function resolveRoute(kind: string, data: Fields): string | null {
  const name = kind.toLowerCase();
  const has = (...parts: string[]) => parts.some((part) => name.includes(part));

  // "company_message" contains "message" but belongs to a phone number, so it has to get past this
  // check to the next one.
  if (has('chat') || (has('message') && !has('company'))) return chatRoute(data);
  if (has('sms', 'whatsapp', 'voicemail', 'call', 'company_message')) {
    return phoneRoute(data, has('call', 'voicemail') ? '/calls' : '/(tabs)/messages');
  }
  if (has('daily_report', 'dailyreport') || (has('report') && has('daily', 'produc'))) {
    return dailyReportRoute(data);
  }
  if (has('comment')) {
    const order = textOf(data.order_id);
    return order ? path`/orders/${order}` : null;
  }

  // From here on the id decides. Without one, only reports and time tracking have a screen to
  // open.
  const id = entityId(data);
  if (has('note')) return id ? '/contacts' : null;
  if (!id) {
    if (has('report')) return '/dashboard';
    return has('time', 'break') ? '/time-tracking' : null;
  }
  const place = PLACES.find(([part]) => has(part))?.[1];
  return place ? place + path`/${id}` : null;
}

/**
 * The first part found wins, so "work_order" must stay above "order". "opportunity_lead" goes to
 * prospecting because "lead" is above "opportunit".
 */
const PLACES = [
  ['estimate', '/estimates'],
  ['invoice', '/invoices'],
  ['work_order', '/work-orders'],
  ['order', '/orders'],
  ['task', '/tasks'],
  ['lead', '/prospecting'],
  ['opportunit', '/opportunities'],
  ['vendor', '/vendors'],
  ['role', '/roles'],
  ['contact', '/contacts'],
  ['person', '/contacts'],
  ['client', '/contacts'],
] as const;

const entityId = (data: Fields) =>
  textOf(
    data.entity_id ??
      data.estimate_id ??
      data.order_id ??
      data.invoice_id ??
      data.task_id ??
      data.work_order_id ??
      data.lead_id ??
      data.id,
  );

/**
 * `||` rather than `??`, so that an id of 0 or an empty name gives way to the next field. A group
 * goes before a person.
 */
function chatRoute(data: Fields): string {
  const group = textOf(data.chat_group_id);
  const person = textOf(data.outgoing_person_id || data.incoming_person_id);
  const name = textOf(data.sender_name || data.title || data.name);
  const image = textOf(data.icon || data.image);
  if (group) return path`/chat/${group}` + query({ kind: 'group', name, image });
  if (!person) return '/(tabs)/messages';
  return path`/chat/${person}` + query({ kind: 'direct', name, image, category: 'team' });
}

function phoneRoute(data: Fields, withoutPhone: string): string {
  const phone = textOf(data.contact_phone || data.from || data.phone);
  const name = textOf(data.contact_name || data.from_name);
  const from = textOf(data.company_number || data.to);
  return phone ? path`/communications/${phone}` + query({ name, from }) : withoutPhone;
}

function dailyReportRoute(data: Fields): string {
  const report_id = textOf(data.report_id ?? data.daily_report_id);
  return '/reports/daily' + query({ report_id, date: textOf(data.report_date) });
}

/**
 * Leaves out empty values: a name "Ada B" without a number gives "?name=Ada%20B", and no values at
 * all give an empty string.
 */
function query(params: Record<string, string>): string {
  const given = Object.entries(params).filter(([, value]) => value);
  const written = given.map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
  return written.length > 0 ? `?${written.join('&')}` : '';
}
