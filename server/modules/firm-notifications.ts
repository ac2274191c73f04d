/*
 * Keeps the notifications of all staff members in one list, `firmNotifications`, and serves each
 * person their own part of it. The seed gives two people the same set of samples, linked to
 * records of the firm where possible. Other modules add to the list with `tell` and mark entries
 * as read with `readAlong`. New ones go to the front, which keeps each person's part sorted newest
 * first. The routes find notifications through `ownNotifications`, so nobody reads, marks or
 * deletes those of another person.
 */
import type { Fields } from '@/core/api/answers';
import { parseServerDate } from '@/core/dates/server-date';
import type { BusinessNotification } from '@/corvane/home/notifications/notification';

import { found, nextId, remove, rowById } from '../answers';
import type { Books } from '../books';
import { worthOf } from '../books/firm-invoices';
import { ago, DAY, HOUR, MINUTE, serverTime } from '../clock';
import { listAnswer } from '../firm-records';
import type { Api, Ctx, World } from '../types';

/** `person` is the recipient's person id, which isn't sent to the app. */
type Notification = BusinessNotification & { id: number; person: number };

/**
 * `contact_phone` is what the message routes compare when a thread is read, so reading Ada's
 * thread also settles these notifications.
 */
const ADA = { contact_phone: '+13125550147', contact_name: 'Ada Byrne' };

/** A sample of each kind of notification that the firm's server sends, newest first. */
const KINDS: Partial<BusinessNotification>[] = [
  {
    entity_type: 'order',
    entity_id: 1042,
    title: 'Order #1042 can begin',
    message: 'The deposit has arrived. Please book the booths into the production calendar.',
  },
  {
    type: 'sms_received',
    title: 'Text message from Ada Byrne',
    message: 'Can we have 24 instead of 22?',
    data: { ...ADA, company_number: '+13125550140' },
  },
  {
    type: 'chat_message',
    title: 'Owen Pratt',
    message: 'The vinyl for the corner booths is here. Do you want to see it before we cut?',
    data: { outgoing_person_id: 105, sender_name: 'Owen Pratt' },
  },
  {
    type: 'chat_message',
    title: 'Cutting room',
    message: 'Owen Pratt: Table 2 is free from noon on.',
    metadata: { data: { chat_group_id: 62, sender_name: 'Cutting room' } },
  },
  {
    type: 'missed_call',
    title: 'Missed call from Ada Byrne',
    data: { ...ADA, company_number: '+13125550140' },
  },
  { type: 'voicemail', title: 'New voicemail', message: '0:42, from a hidden number.' },
  { type: 'whatsapp', title: 'WhatsApp from Ada Byrne', message: 'Photo', data: ADA },
  {
    type: 'company_message',
    title: 'Message to the front desk',
    message: 'Do you have the same stools in a bar height?',
    data: { from: '+13125551002', from_name: 'Elliot Castillo' },
  },
  {
    entity_type: 'estimate',
    title: 'Estimate approved',
    message: 'Marigold Taqueria approved their estimate. The deposit is due.',
  },
  {
    entity_type: 'invoice',
    title: 'Invoice paid',
    message: 'Blue Heron Hotel paid in full.',
  },
  { entity_type: 'work_order', title: 'Work order assigned to you' },
  {
    entity_type: 'task',
    entity_id: 1,
    title: 'Task due tomorrow',
    message: 'Send fabric samples to Marigold Taqueria.',
  },
  {
    entity_type: 'lead',
    title: 'New lead nearby',
    message: 'Pine & Salt Tavern is opening a second place.',
  },
  {
    entity_type: 'opportunity',
    entity_id: 31,
    title: 'Opportunity won',
    message: 'Casa Verano Restaurant and Banquet Hall: 24 booths for the banquet hall.',
  },
  {
    type: 'order_comment',
    title: 'Owen Pratt commented on order #1038',
    message: 'The customer wants the seams in a darker thread.',
    metadata: { order_id: 1038 },
  },
  { type: 'contact_note', entity_id: 9, title: 'New note on Ada Byrne' },
  {
    type: 'daily_report_due',
    title: 'Daily report missing',
    message: 'Please hand in yesterday’s production report.',
    data: { report_id: 18 },
  },
  {
    type: 'report_ready',
    title: 'Your monthly report is ready',
    message: 'See how the month went on the dashboard.',
  },
  { type: 'break_reminder', title: 'Your break is over', message: 'Your clock is still paused.' },
  {
    entity_type: 'vendor',
    entity_id: 4,
    title: 'New price list',
    message: 'Great Lakes Vinyl changed the prices of 12 materials.',
  },
  { entity_type: 'role', entity_id: 7, title: 'Your role has changed' },
  { entity_type: 'contact', entity_id: 9, title: 'Contact assigned to you', message: 'Ada Byrne' },
  { type: 'system', title: 'Scheduled maintenance', message: 'Sunday from 2 to 3 AM.' },
];

/**
 * Age of the latest notifications, in ms. It matches the age of the messages that they announce.
 */
const AGES = [20 * MINUTE, 40 * MINUTE, 2 * HOUR, 3 * HOUR, 5 * HOUR, 6 * HOUR];

/** Owen (id 105) gets no notifications about himself, nor reminders of Dana's daily report. */
const isFor = (person: number, { type, title, message }: Partial<BusinessNotification>) =>
  person !== 105 || (type !== 'daily_report_due' && !`${title} ${message}`.includes('Owen Pratt'));

/** Adds the id of the record that a notification opens, such as the customer's latest invoice. */
function withRecord({ firm }: Books, person: number, kind: Partial<BusinessNotification>) {
  const { entity_type, message } = kind;
  // The message has to begin with the name, as in "Blue Heron Hotel paid in full." Rewording a
  // sample or renaming a company breaks the link. An empty name never matches, although every text
  // starts with an empty one.
  const isNamed = (name?: string | null) => !!name && !!message?.startsWith(name);
  // The company of each invoice or estimate that is tested must exist, because its name is read
  // without a check.
  const isTheirs = ({ company_id }: { company_id: number }) =>
    isNamed(firm.companies.find(({ id }) => id === company_id)!.name);
  const paid = firm.invoices.filter((invoice) => worthOf(invoice).invoice_status === 'Paid');
  const approved = firm.estimates.filter(({ offer }) => offer?.stage === 'approved');
  // Takes the first match in the list. If there is none, the notification stays but has no
  // `entity_id`.
  if (entity_type === 'invoice') return { ...kind, entity_id: paid.find(isTheirs)?.id };
  if (entity_type === 'estimate') return { ...kind, entity_id: approved.find(isTheirs)?.id };
  if (entity_type === 'lead') {
    const lead = firm.prospects.find(({ business }) => isNamed(business));
    return { ...kind, entity_id: lead?.id };
  }
  // Work orders are matched by the person they are assigned to, not by name, and the job's title
  // becomes the message. A person without one gets neither an id nor a message.
  if (entity_type === 'work_order') {
    const job = firm.workOrders.find(({ person_id }) => person_id === person);
    return { ...kind, entity_id: job?.id, message: job?.title };
  }
  // The other kinds either bring a fixed `entity_id` of their own or open no record by id.
  return kind;
}

export const seed = (books: Books): Notification[] =>
  [104, 105].flatMap((person) =>
    KINDS.map((known, i) => {
      // The first six ages are fixed. After that they go on in steps of 0.8 days: sample 6 is 19.2
      // hours old, sample 7 is 1.6 days old. So the order stays newest first.
      const created_at = serverTime(AGES[i] ?? (i - 5) * 0.8 * DAY);
      // The first seven samples are unread, the others were read the moment they arrived.
      // `is_read` is derived from this, so the two fields agree.
      const read_at = i < 7 ? null : created_at;
      // Person 104 gets ids from 4000, person 105 from 5000, which stay apart for up to 1000
      // kinds. Samples that aren't meant for a person are filtered out afterwards, so the ids and
      // ages of the others don't shift.
      const id = (person - 100) * 1000 + i;
      const kind = withRecord(books, person, known);
      return { ...kind, id, person, created_at, read_at, is_read: read_at !== null };
    }).filter((notification) => isFor(person, notification)),
  );

/** Notifies a staff member of something that another user did. */
export function tell(c: Ctx, person: number, notification: Partial<BusinessNotification>) {
  // Nobody is told about their own actions, so callers needn't check this themselves.
  if (person === c.get('account').personId) return;
  const { firmNotifications } = c.get('world');
  const id = nextId(firmNotifications);
  // Spread after the caller's fields, together with the id and the recipient. A notification thus
  // starts out unread, whatever was passed in.
  const unread = { created_at: serverTime(), read_at: null, is_read: false };
  // Added at the front, because the list is kept newest first.
  firmNotifications.unshift({ ...notification, ...unread, id, person });
}

/** Relative time, such as "5m ago". Undefined after a day, when the app shows the date instead. */
function agoText(created_at: Notification['created_at']): string | undefined {
  // `ago()` without an age is the present time. Values are rounded down: 90 seconds give "1m ago",
  // 23 and a half hours "23h ago". A date slightly in the future gives a negative age and so "just
  // now".
  const age = Date.parse(ago()) - parseServerDate(created_at)!.getTime();
  if (age < MINUTE) return 'just now';
  if (age < HOUR) return `${Math.floor(age / MINUTE)}m ago`;
  return age < DAY ? `${Math.floor(age / HOUR)}h ago` : undefined;
}

/**
 * Returns a new array with the same objects. Changing a notification in it changes the stored one,
 * but removing one from it would have no effect on the list.
 */
const ownNotifications = (c: Ctx) =>
  c.get('world').firmNotifications.filter(({ person }) => person === c.get('account').personId);

function markRead(notification: Notification) {
  // Keeps the time of the first reading if the notification is marked again.
  notification.read_at ??= serverTime();
  notification.is_read = true;
}

/** Marks notifications about messages as read, after the person has read the messages. */
export function readAlong(world: World, person: number, isMeant: (told: Fields) => boolean) {
  // `isMeant` gets the fields of `data` and `metadata.data` as one object, because samples carry
  // their details in either place. Where both have a field, the one from `metadata` wins. The
  // caller decides by these fields alone; the recipient is checked here.
  for (const notification of world.firmNotifications) {
    const { data, metadata } = notification;
    if (notification.person === person && isMeant({ ...data, ...(metadata?.data as Fields) })) {
      markRead(notification);
    }
  }
}

export function paths(api: Api) {
  api.get('/admin/notifications', (c) => {
    const read = c.req.query('read');
    // Without `read`, all are listed. The value "read" gives the read ones, any other value the
    // unread ones.
    const asked = ownNotifications(c).filter(
      (notification) => !read || notification.is_read === (read === 'read'),
    );
    return listAnswer(c, asked, {
      // Takes out the recipient's id and adds the relative time, which is worked out anew for each
      // request.
      shown: ({ person, ...notification }) => ({
        ...notification,
        time_ago: agoText(notification.created_at),
      }),
    });
  });
  api.get('/admin/notifications/unread-count', (c) =>
    c.json({ data: { count: ownNotifications(c).filter(({ is_read }) => !is_read).length } }),
  );
  api.post('/admin/notification/mark-as-read', (c) => {
    const { notification_id } = c.get('body');
    // The id is looked up among the person's own notifications, so the id of somebody else's
    // counts as not found. It may arrive as text, hence `Number`.
    markRead(found(ownNotifications(c).find(({ id }) => id === Number(notification_id))));
    return c.json({ success: true });
  });
  api.post('/admin/notifications/mark-all-as-read', (c) => {
    ownNotifications(c).forEach(markRead);
    return c.json({ success: true });
  });
  api.delete('/admin/notifications/:id', (c) => {
    // The row is looked up in the person's own part but removed from the full list, since the
    // filtered array is only a copy.
    remove(c.get('world').firmNotifications, rowById(c, ownNotifications(c)));
    return c.json({ success: true });
  });
}
