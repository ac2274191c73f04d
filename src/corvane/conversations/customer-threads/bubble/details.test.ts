/*
 * Checks the detail lines of texts and mails, and the name and picture chosen for an entry.
 */
import type { SmsMessage } from '@/corvane/conversations/customer-threads/sms-message';

import { emailDetails, textDetails } from './details';
import { senderOf } from './sender';

const contact = { contactName: 'Ada', contactPhone: '+13125550147', contactImage: 'ada.png' };
/**
 * The patterns pin at most a first digit of the time, so they don't depend on how it is written
 * out.
 */
const created_at = '2026-03-05T15:05:00Z';

test.each<[string, boolean, SmsMessage, RegExp]>([
  [
    'an own text',
    true,
    { from: '3125550140', status: 'scheduled', admin: { name: 'Dana' } },
    /^Dana · SMS · via \(312\) 555-0140 · Sent · \d/,
  ],
  ['without a name', true, { delivery_status: 'undelivered' }, /^Team · SMS · Not delivered · /],
  ['WhatsApp', false, { channel: 'WhatsApp', to: '12' }, /^Ada · WhatsApp · via 12 · Received · /],
])('tells about %s', (_, own, entry, text) => {
  expect(textDetails({ created_at, ...entry }, own, contact)).toMatch(text);
});

// An own mail takes its address as the name and not the contact's name, and an own entry without
// any details is generic. A name on the entry itself doesn't keep the contact's picture from being
// used.
test('tells about a mail, and finds the face that belongs to an entry', () => {
  const mail: SmsMessage = { type: 'email', from_email: 'a@x.com', created_at };
  expect(emailDetails(mail, true, contact)).toMatch(/^a@x.com · Email · via a@x.com · Sent · /);
  expect(senderOf(mail, true, contact)).toMatchObject({ name: 'a@x.com', generic: false });
  expect(senderOf({}, true, contact)).toMatchObject({ name: '', generic: true });
  const { picture } = senderOf({ contact_name: 'Ada B.' }, false, contact);
  expect(picture).toContain('ada.png');
});
