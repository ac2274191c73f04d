/*
 * Checks which chat socket events apply to the open thread, and how read receipts are added. The
 * same direct and group threads serve all the tables, seen by person 5.
 */
import { isOfThread, isStopHere, isTypingHere, withReceipt } from './room-events';

const ME = '5';
/**
 * In a direct thread, `id` is the other person, and in a group it is the group.
 */
const ana = { id: '7', isGroup: false, me: ME };
const group = { id: '42', isGroup: true, me: ME };

// Direct messages match in both directions, and one id is enough if the other is missing. In a
// group only the chat counts, not the sender.
test.each([
  [ana, { person_id: 7, incoming_person_id: 5 }, true],
  [ana, { outgoing_person_id: '5', incoming_person_id: 7, chat_type: 'individual' }, true],
  [ana, { person_id: 7 }, true],
  [ana, { person_id: 7, incoming_person_id: 8 }, false],
  [ana, { person_id: 7, chat_group_id: 42 }, false],
  [ana, { person_id: 7, chat_type: 'group' }, false],
  [group, { person_id: 7, chat_group_id: 42 }, true],
  [group, { person_id: 7, chat_group_id: 42, chat_type: 'individual' }, false],
  [group, { person_id: 7, chat_group_id: 43 }, false],
] as const)('in %j, %j belongs: %s', (thread, event, expected) =>
  expect(isOfThread(event, thread)).toBe(expected),
);

// When the event names a user, typing and stopping follow the same rules. A group accepts an event
// without a chat id, but not one's own.
test.each([
  [ana, { user_id: 7 }, true],
  [ana, { user_id: 8 }, false],
  [ana, { user_id: 7, chat_group_id: 42 }, false],
  [group, { user_id: 8 }, true],
  [group, { user_id: 5 }, false],
  [group, { user_id: 8, chat_group_id: 43 }, false],
  [group, { user_id: 8, chat_type: 'individual' }, false],
] as const)('in %j, typing %j counts: %s', (thread, event, expected) => {
  expect(isTypingHere(event, thread)).toBe(expected);
  expect(isStopHere(event, thread)).toBe(expected);
});

// Typing needs a known user, whereas a stop without user and chat clears the indicator in either
// kind of thread.
test('a bare stop counts for everyone', () => {
  expect([isTypingHere({}, ana), isStopHere({}, ana), isStopHere({}, group)]).toEqual([
    false,
    true,
    true,
  ]);
});

test('a receipt marks the messages it names, or all of one’s own, once', () => {
  const receipt = { chat_group_id: 42, user_id: 8, read_at: 'now' };
  const read = [{ person_id: 8, read_at: 'now' }];
  // The receipt names no messages, so it applies to the own ids passed in.
  const reads = withReceipt({}, receipt, group, ['1', '2']);
  expect(reads).toEqual({ 1: read, 2: read });
  // Person 8 has already read message 2, so the very same object must come back. The numeric id
  // matches the string key.
  expect(withReceipt(reads, { ...receipt, message_ids: [2] }, group, [])).toBe(reads);
  expect(withReceipt(reads, { ...receipt, message_ids: [3] }, group, [])[3]).toEqual(read);
  // One's own receipt, and below it another group's, change nothing.
  expect(withReceipt(reads, { ...receipt, user_id: 5 }, group, ['9'])).toBe(reads);
  expect(withReceipt(reads, { ...receipt, chat_group_id: 43 }, group, ['9'])).toBe(reads);
});
