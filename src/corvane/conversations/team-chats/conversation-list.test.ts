/*
 * Feeds groups and users in the differing shapes of the server's records to the list, and checks
 * the order, categories, previews and order ids that come out.
 */
import { buildConversations, conversationPreview, orderIdFromName } from './conversation-list';

const at = (created_at: string, message = 'Done', sender_name = 'Vor') => ({
  last_message: { message, sender_name, created_at },
});

// Group 2 leads with its creation time of 12:00. User 8 and the order group tie at 10:00, with or
// without the "Z", so the 2 unread messages decide. The customer has no activity, which counts as
// 0. User 8 is "team" despite the role "client bot", because `is_ai` overrides it.
test('groups and people stand in one list, by activity and then by what is unread', () => {
  const rows = buildConversations(
    [
      { id: 1, name: '  ORDER # 1042 Booths', ...at('2025-03-05 10:00:00') },
      { id: 2, created_at: '2025-03-05 12:00:00' },
    ],
    [
      { person_id: 7, role: { name: 'Customer' }, email: 'v@x.example' },
      { id: 8, role: 'client bot', is_ai: true, unread_count: 2, ...at('2025-03-05T10:00:00Z') },
    ],
  );
  expect(rows.map(({ name, category }) => [name, category])).toEqual([
    ['Group #2', 'room'],
    ['User #8', 'team'],
    ['  ORDER # 1042 Booths', 'order'],
    ['v@x.example', 'client'],
  ]);
  expect(rows.map(conversationPreview)).toEqual([
    'No messages yet',
    'Done',
    'Vor: Done',
    'Tap to start chatting',
  ]);
});

// "Re: Order #5" gives null because the pattern must match from the start of the name.
test.each([
  ['  order # 1042 Booths', 1042],
  ['Re: Order #5', null],
  [null, null],
])('the order of %p is %p', (name, id) => expect(orderIdFromName(name)).toBe(id));
