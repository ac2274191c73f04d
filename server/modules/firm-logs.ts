/*
 * Generates and serves two logs: what users and automatic jobs did, and which notifications were
 * sent. `seed` walks back in time and appends to both lists in each step, so they start with the
 * newest entry. `logDeed` adds to the front to keep that order, since the routes don't sort the
 * lists themselves. The diagnostics summary counts recent emails from the same notifications.
 */
import type { AuditLogEntry, NotificationLogEntry } from '@/corvane/home/logs/api';

import { nextId, pageOf, refuse } from '../answers';
import type { Books } from '../books';
import { DAY, HOUR, MINUTE, serverTime } from '../clock';
import { listAnswer } from '../firm-records';
import { luckOf } from '../luck';
import { isSuperAdmin } from '../rights';
import type { Api, Ctx } from '../types';

/** Samples of users' actions: action, type of record, and description. */
const DEEDS: [action: string, entity_type: string, said?: (customer: string) => string][] = [
  ['created', 'estimate', (customer) => `Created an estimate for ${customer}`],
  ['updated', 'order', (customer) => `Moved the order of ${customer} to Upholstery`],
  ['updated', 'Person', (customer) => `Changed the phone number of ${customer}`],
  ['deleted', 'file', (customer) => `Deleted a photo of ${customer}`],
  ['sent', 'invoice', (customer) => `Sent an invoice to ${customer}`],
  ['approved', 'estimate', (customer) => `Approved the discount for ${customer}`],
  ['created', 'work_order', (customer) => `Created a work order: channel-back booths, ${customer}`],
  ['updated', 'material'],
  ['login', 'session'],
  ['deleted', 'task'],
];

/** Samples of automatic actions. */
const ROUTINES: [action: string, entity_type: string, description: string][] = [
  ['synced', 'invoice', 'Invoices compared with the accounts'],
  ['created', 'backup', 'Nightly backup'],
];

/**
 * The omitted fields depend on the moment, the reader or the outcome, so `seed` fills them in.
 */
type Message = Omit<NotificationLogEntry, 'id' | 'created_at' | 'status' | 'recipient_email'>;

/**
 * Functions, so that a text can name the customer drawn for that step.
 */
const MESSAGES: ((customer: string) => Message)[] = [
  (customer) => ({ channel: 'email', subject: `Your estimate for ${customer}` }),
  () => ({ channel: 'push', notification_class: 'TaskAssigned' }),
  (customer) => ({ channel: 'sms', subject: `Delivery to ${customer} tomorrow, 7 to 10 AM` }),
  (customer) => ({ channel: 'email', subject: `Invoice for ${customer}` }),
  () => ({ channel: 'push', notification_class: 'OrderStatusChanged' }),
  () => ({ channel: 'database', notification_class: 'DailyReportDue' }),
];

/**
 * Channels that aren't listed, such as "database", have no way to fail.
 */
const PROBLEMS: Record<string, [status: string, error: string]> = {
  email: ['bounced', 'The mailbox is full or no longer exists'],
  push: ['failed', 'The device is no longer registered'],
  sms: ['failed', 'The number can’t receive text messages'],
};

/** Generates four months of log entries and sent notifications, newest first. */
export function seed({ firm: { staff, companies, contacts } }: Books) {
  const luck = luckOf('the logs');
  const audit: AuditLogEntry[] = [];
  const deliveries: NotificationLogEntry[] = [];

  // The steps are whole hours, from 1 to 11. After 8 minutes, a step of 5 leads to an age of 5
  // hours and 8 minutes.
  for (let age = 8 * MINUTE; age < 120 * DAY; age += luck.whole(1, 11) * HOUR) {
    const created_at = serverTime(age);
    // One customer serves both the action and the notification of this step.
    const company = luck.pick(companies);
    const customer = company.name!;
    if (luck.happens(0.12)) {
      const [action, entity_type, description] = luck.pick(ROUTINES);
      // Ids grow with age here: the newest sample has id 1. Their order therefore says nothing
      // about time.
      const id = audit.length + 1;
      audit.push({ id, action, entity_type, description, person: null, created_at });
    } else {
      const [action, entity_type, said] = luck.pick(DEEDS);
      // If the newest entry is a user's action, it belongs to the first staff member. All others
      // are drawn.
      const { name, lastname } = audit.length === 0 ? staff[0]! : luck.pick(staff);
      // Some actions, such as a login, have no text about a customer and get an empty description.
      const description = said?.(customer) ?? '';
      const person = { name, lastname };
      // The first contact of the company. Only "Person" entries use its id, which stays undefined
      // if the company has no contact.
      const contact = contacts.find((one) => one.company?.id === company.id);
      audit.push({
        id: audit.length + 1,
        action,
        entity_type,
        entity_id: entity_type === 'Person' ? contact?.id : null,
        description,
        person,
        created_at,
      });
    }

    const message = luck.pick(MESSAGES)(customer);
    const problem = luck.happens(0.12) ? PROBLEMS[message.channel!] : undefined;
    // Emails go to customers' contacts, and the other channels to staff. Text messages show no
    // email address.
    const reader = message.channel === 'email' ? luck.pick(contacts) : luck.pick(staff);
    // A problem decides the status first. Otherwise an entry less than an hour old is "queued",
    // which only the newest can be, because the next one is at least an hour older.
    deliveries.push({
      ...message,
      id: deliveries.length + 1,
      recipient_email: message.channel === 'sms' ? null : reader.email,
      status: problem?.[0] ?? (age < HOUR ? 'queued' : luck.pick(['sent', 'delivered'])),
      error: problem?.[1] ?? null,
      created_at,
    });
  }
  return { audit, deliveries };
}

/** Adds an action of the signed-in user to the audit log. */
export function logDeed(c: Ctx, deed: Omit<AuditLogEntry, 'id' | 'person' | 'created_at'>): void {
  const { audit } = c.get('world').firmLogs;
  const { name, lastname } = c.get('account');
  const id = nextId(audit as { id: number }[]);
  // At the front, because the log is read newest first.
  audit.unshift({ ...deed, id, person: { name, lastname }, created_at: serverTime() });
}

export function paths(api: Api) {
  api.get('/admin/audit-logs', (c) => {
    if (!isSuperAdmin(c)) refuse(403, 'Only administrators may read the audit log.');
    const { audit } = c.get('world').firmLogs;
    // With both filters, a screen can ask for the history of a single record.
    return listAnswer(c, audit, { filters: ['entity_type', 'entity_id'] });
  });
  api.get('/admin/notification-logs', (c) => {
    // The paging fields go beside `data` in the answer, not into a `meta` object.
    const { data, meta } = pageOf(c, c.get('world').firmLogs.deliveries);
    return c.json({ data, ...meta });
  });
  api.get('/admin/diagnostics/summary', (c) => {
    // The time 24 hours ago, in the same text format as the entries, so that the two can be
    // compared as strings.
    const yesterday = serverTime(DAY);
    const mails = c
      .get('world')
      .firmLogs.deliveries.filter(
        ({ channel, created_at }) => channel === 'email' && created_at! > yesterday,
      ).length;
    // Only `mails` is counted. The other figures are constants.
    return c.json({
      data: { window: '24h', exceptions: 0, failed_requests: 3, requests: 18204, mails, jobs: 412 },
    });
  });
}
