/*
 * Checks what survives when a poll's response replaces a thread: e-mails stay in order of time,
 * and a locally sent entry goes once the server lists it.
 */
import { mergePreservingEmails } from './merge-thread';
import type { SmsMessage } from './sms-message';

const at = (minute: number) => `2026-03-05T10:${String(minute).padStart(2, '0')}:00Z`;
const text: SmsMessage = { id: 1, body: 'Hi', direction: 'inbound', created_at: at(1) };
const email: SmsMessage = { id: 'email_5', channel: 'email', body: 'Plan', created_at: at(2) };
/**
 * The token marks it as sent from the app. Without it, the merge would drop it at once.
 */
const photo: SmsMessage = {
  id: 99,
  client_token: 'mms_1',
  body: '',
  num_media: 2,
  direction: 'outbound',
  created_at: at(10),
};
/**
 * Differs from `photo` as an echo may: another id, no token, a blank body, the count as text, and
 * one minute earlier.
 */
const copy = (more: SmsMessage): SmsMessage => ({
  id: 7,
  body: ' ',
  num_media: '2',
  direction: 'outbound-api',
  created_at: at(9),
  ...more,
});

test('a poll without e-mails keeps those that are there, in their place', () => {
  const later = { ...text, id: 2, created_at: at(3) };
  expect(mergePreservingEmails([text, email], [text, later])).toEqual([text, email, later]);
});

// The late case is three minutes before `photo`, outside the window of two. The id matches
// although one is text and the other a number.
test.each<[string, SmsMessage, boolean]>([
  ['its id', { id: '99', created_at: at(1) }, true],
  ['its token', { id: 7, client_token: 'mms_1' }, true],
  ['an echo', copy({}), true],
  ['an echo from long before', copy({ created_at: at(7) }), false],
  ['the same words from the contact', copy({ direction: 'inbound' }), false],
  ['no pictures', copy({ num_media: 0 }), false],
])('what was sent gives way to the server: %s', (_, entry, gone) => {
  expect(mergePreservingEmails([photo], [entry]).includes(photo)).toBe(!gone);
});
