/*
 * Tests how a thread is split into rows, how their keys hold up when entries change, how the
 * sender is determined and how a delivery status is read.
 */
import { deliveryState } from './delivery-state';
import { isOutbound } from './outbound';
import type { SmsMessage } from './sms-message';
import { groupMessagesByDate } from './thread-items';

test('days and channels each get a row where they change', () => {
  const company = '+13125550100';
  // Deliberately out of order and in several date formats. The entry without a date sorts last,
  // under an empty day label. The note adds no channel row although its channel is "whatsapp".
  // Entry 4 adds none either: its `from` is the same company number as the `to` of the others.
  const entries: SmsMessage[] = [
    { id: 5, channel: 'email', created_at: null },
    { id: 4, from: company, direction: 'outbound-api', created_at: '2024-03-06T18:00:00Z' },
    { id: 2, is_internal: true, channel: 'whatsapp', created_at: '2024-03-05 18:01:00' },
    { id: 1, to: company, direction: 'inbound', created_at: '2024-03-05 18:00:00' },
    { id: 3, channel: 'sms', to: company, created_at: '2024-03-05 18:02:00.123456' },
  ];
  const rows = groupMessagesByDate(entries).map((item) =>
    item.type === 'message' ? item.data.id : item.label,
  );
  expect(rows).toEqual([
    'Mar 5, 2024',
    'SMS · +1 (312) 555-0100',
    ...[1, 2, 3],
    'Mar 6, 2024',
    4,
    '',
    'Email',
    5,
  ]);
});

test('rows keep their keys when a message comes, goes, or is replaced by its copy', () => {
  const keys = (...entries: SmsMessage[]) => groupMessagesByDate(entries).map(({ key }) => key);
  const sent = { client_token: 'a', created_at: '2024-03-05T18:00:00Z' };
  // The empty token makes the key fall back to the id.
  const [one, two] = [{ id: 1 }, { id: 2 }].map((entry) => ({
    ...sent,
    ...entry,
    client_token: '',
  }));
  // The local entry and its copy with id 3 share the token "a", so both get the key "a". The
  // repeated entries further down get suffixes, such as "1" and "1-2".
  const before = keys(one!, two!, { ...sent, id: 'tmp_0' });
  expect(keys(one!, two!, { ...sent, id: 3 }, { id: 4 })).toEqual(expect.arrayContaining(before));
  expect(keys(two!, { ...sent, id: 3 }).slice(-2)).toEqual(before.slice(-2));
  expect(new Set(keys(one!, one!, {}, {})).size).toBe(keys(one!, one!, {}, {}).length);
});

// The direction wins even over a staff member. Without one, the numbers are compared in normalized
// form, and the blank company number must not match an unknown sender.
test.each<[SmsMessage, boolean]>([
  [{ direction: 'outbound-api', from: '+15550000000' }, true],
  [{ direction: 'inbound', admin: { id: 3 } }, false],
  [{ from: '(312) 555-0100' }, true],
  [{ from: 'unknown' }, false],
])('%j was sent by the firm: %p', (entry, sent) =>
  expect(isOutbound(entry, ['+13125550100', ''])).toBe(sent),
);

test.each([
  [{ delivery_status: 'Undelivered', status: 'sent' }, 'failed'],
  [{ delivery_status: '', status: 'sent' }, 'sent'],
  [{ delivery_status: 'queued' }, 'sending'],
])('%j is %s', (entry, state) => expect(deliveryState(entry)).toBe(state));
