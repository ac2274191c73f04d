/*
 * Checks how the lists of several company numbers become one row per contact, and which channel
 * filters a row passes. The merge tests cover the latest row, the summed unread counts and the
 * number that a reply would use.
 */
import { matchesChannel, mergeConversations, type PhoneConversation } from './conversations';

/**
 * The firm's own numbers. A row without `contactPhone` is matched against them to find the
 * customer's side.
 */
const STORE = '+13125550100';
const FACTORY = '+13125550200';

// Contacts are matched by the exact spelling of their number, so '602-555-0199' stays a row of its
// own. Its date can't be parsed and counts as 0, which puts it last.
test('a contact met on two company numbers is one row, the one with the latest message', () => {
  const rows = mergeConversations([
    {
      phone_number: STORE,
      contacts: [
        { to: '+16025550199', body: 'old', created_at: '2025-03-05 10:00:00' },
        { to: STORE, from: '602-555-0199', body: 'spelled apart', created_at: 'some day' },
      ],
    },
    {
      phone_number: FACTORY,
      contacts: [
        {
          contactPhone: '+16025550199',
          body: 'new',
          // This is 10:30 in UTC, half an hour after the contact's message to the other number.
          created_at: '2025-03-05T05:30:00-05:00',
          person: { name: '', company_name: 'Booth & Co' },
          person_name: 'Vor',
        },
      ],
    },
  ]);
  // 'Vor' comes from `person_name`, because the person's own name is empty.
  expect(rows).toMatchObject([
    { body: 'new', companyNumber: FACTORY, contactName: 'Vor', companyName: 'Booth & Co' },
    { contactPhone: '602-555-0199', contactName: '602-555-0199', contactEmail: '' },
  ]);
  expect(rows).toHaveLength(2);
});

test('what is unread counts for all numbers, and leads to the one that it came to', () => {
  // The minute orders the rows: below, the store's row at 10:02 is always later than the factory's
  // at 10:01.
  const row = (minute: number, unread_count: number) => ({
    contactPhone: '+16025550199',
    created_at: `2025-03-05 10:0${minute}:00`,
    unread_count,
  });
  const merged = (...unread: [number, number]) =>
    mergeConversations([
      { phone_number: STORE, contacts: [row(2, unread[0])] },
      { phone_number: FACTORY, contacts: [row(1, unread[1])] },
    ]);
  // The latest row is read, so the number moves to the factory, which has the unread messages.
  expect(merged(0, 3)).toMatchObject([{ unread_count: 3, companyNumber: FACTORY }]);
  // Both are unread: 1 + 3 makes 4, and the later row keeps its number.
  expect(merged(1, 3)).toMatchObject([{ unread_count: 4, companyNumber: STORE }]);
  expect(merged(0, 0)).toMatchObject([{ unread_count: 0, companyNumber: STORE }]);
});

// An empty type falls back to the channel. The body counts only when both are missing, so an SMS
// saying 'Call me' stays an SMS.
test.each([
  [{ type: 'call' }, ['call']],
  [{ type: '', channel: 'whatsapp' }, ['whatsapp']],
  [{ body: 'Missed CALL' }, ['call']],
  [{ type: 'sms', body: 'Call me' }, ['sms']],
  [{}, ['sms']],
])('%j passes the filters %j', (row, expected) => {
  const filters = ['call', 'sms', 'whatsapp'];
  expect(filters.filter((key) => matchesChannel(row as PhoneConversation, key))).toEqual(expected);
});
