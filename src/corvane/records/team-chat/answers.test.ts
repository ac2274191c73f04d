/*
 * Checks that the readers of chat responses find messages, paging, participants and senders in
 * each shape a response may have.
 */
import { extractMessages, extractPagination, extractParticipants } from './answers';
import { messageSenderId, messageSenderName } from './senders';

const message = { id: 1 };

// In the second case the filled `messages` must win over an empty `data`.
test.each([
  [[message]],
  [{ messages: [message], data: [] }],
  [{ data: { messages: [message] } }],
  [{ data: [message] }],
  [{ data: { data: [message] } }],
])('the messages of %j', (body) => expect(extractMessages(body)).toEqual([message]));

test.each(['text', null, { data: 'text' }])('%j holds no messages', (body) =>
  expect(extractMessages(body)).toEqual([]),
);

// The string "1" counts as true but "true" doesn't, and an empty cursor becomes null, not 0.
test.each([
  [{ data: { has_more: '1', next_before_id: '250' } }, { hasMore: true, nextBeforeId: 250 }],
  [
    { has_more: 'true', next_before_id: '' },
    { hasMore: false, nextBeforeId: null },
  ],
  [null, { hasMore: false, nextBeforeId: null }],
])('the paging of %j', (body, expected) => expect(extractPagination(body)).toEqual(expected));

test('participants come as a list, by key, and as the person written to', () => {
  const vor = { id: 12, name: 'Vor', lastname: 'Davu' };
  const entry = { name: 'Vor Davu', avatar: undefined };
  expect(extractParticipants({ data: { members: [vor] } })).toEqual({ 12: entry });
  // `person` is read last, so "Vor Davu" replaces the "V" listed under the same id.
  expect(extractParticipants({ participants: { 12: { ...vor, name: 'V' } }, person: vor })).toEqual(
    { 12: entry },
  );
});

test('who sent a message', () => {
  // The outgoing id 5 goes before the nested person's 6, and the null name gives way to
  // `sender_name`.
  const sent = { id: 1, outgoing_person_id: 5, person: { id: 6, name: null }, sender_name: 'Vor' };
  expect([messageSenderId(sent), messageSenderName(sent)]).toEqual(['5', 'Vor']);
});
