/*
 * Checks how pages of history, live messages, read receipts and pending sends become one list. The
 * small builders below make messages that share a default time, so a test states only the ids,
 * times or readers that matter to it. The history tests follow the page cursor, and the others
 * follow a message through merging, sorting and timestamping.
 */
import type { PendingSend } from '@/corvane/kit/messaging/pending-send';
import type { ChatMessage } from '@/corvane/kit/messaging/records';

import { EMPTY_HISTORY, withNewestPage, withOlderPage } from './history';
import { sendingTime, serverMessages, shownMessages } from './shown-messages';

const at = (id: number, time = '2025-03-05T10:00:00Z', more: Partial<ChatMessage> = {}) => ({
  id,
  created_at: time,
  ...more,
});
/**
 * The cursor defaults to the first id, so `page([3, 4])` continues before 3. Passing null marks
 * the end of the history.
 */
const page = (ids: number[], nextBeforeId: number | null = ids[0]!) => ({
  messages: ids.map((id) => at(id)),
  hasMore: nextBeforeId !== null,
  nextBeforeId,
});
const idsOf = ({ messages }: { messages: ChatMessage[] }) => messages.map(({ id }) => id);

test('a new first page takes the older ones away, unless they are being read', () => {
  const first = withNewestPage(EMPTY_HISTORY, page([3, 4]), false);
  // The last argument is the cursor that the older page was requested with. It has to equal the
  // current `nextBeforeId`, here 3.
  const both = withOlderPage(first, page([1, 2], null), 3);
  expect(idsOf(both)).toEqual([3, 4, 1, 2]);

  expect(withNewestPage(both, page([4, 5]), false)).toEqual(page([4, 5]));
  // Message 4 is in both pages, which proves that there is no gap, so 3, 1 and 2 stay behind the
  // new page.
  const joined = withNewestPage(both, page([4, 5]), true);
  expect(idsOf(joined)).toEqual([4, 5, 3, 1, 2]);
  expect(joined).toMatchObject({ hasMore: false, nextBeforeId: null });
  // The two pages don't overlap, so messages between them may be missing: the older page is dropped.
  expect(withNewestPage(both, page([8, 9]), true)).toEqual(page([8, 9]));
  // This older page was requested before the history was reset, so it is ignored.
  expect(withOlderPage(page([8, 9]), page([1, 2]), 3)).toEqual(page([8, 9]));
});

test('each message stands once, with the readers of both copies', () => {
  const read = (...people: number[]) => ({ reads: people.map((person_id) => ({ person_id })) });
  const [message] = serverMessages(
    [at(1, undefined, read(5, 6))],
    [at(1, undefined, { message: 'Live', ...read(5) })],
  );
  // The live copy supplies the text and reader 5; reader 6 is carried over from the fetched copy.
  expect(message).toMatchObject({ message: 'Live', ...read(5, 6) });
  // Person ids are compared as strings: '6' is already known as 6, so only 7 is added.
  const shown = shownMessages([message!], [], { 1: [{ person_id: '6' }, { person_id: 7 }] });
  expect(shown).toMatchObject([read(5, 6, 7)]);
  // `toBe` checks identity: without a new reader the message object itself is returned.
  expect(shownMessages([message!], [], { 1: [{ person_id: 6 }] })[0]).toBe(message);
});

test('what came live before the oldest message of a new history waits for the page between', () => {
  const live = [at(1, '2025-03-05T09:00:00Z'), at(3, '2025-03-05T11:00:00Z')];
  expect(idsOf({ messages: serverMessages([at(2)], live) })).toEqual([2, 3]);
  // An empty history has no oldest message, so nothing is held back.
  expect(serverMessages([], live)).toEqual(live);
});

test('the newest stands first, in one order for everyone', () => {
  const pending = (id: string, client_token: string): PendingSend<ChatMessage> => ({
    tmpId: id,
    status: 'failed',
    sentAt: 0,
    message: { id, client_token, created_at: '2025-03-05T10:00:02Z' },
  });
  const shown = shownMessages(
    [at(11), at(12), { id: 9 }, at(10, '2025-03-05T10:00:01Z', { client_token: 'arrived' })],
    [pending('tmp_0', 'arrived'), pending('tmp_1', 'lost')],
    {},
  );
  // Message 10 carries the token of `tmp_0`, so that pending copy is dropped. 12 and 11 share a
  // time and are ordered by id, and 9 has no time and goes last.
  expect(idsOf({ messages: shown })).toEqual(['tmp_1', 10, 12, 11, 9]);
});

test('a message is sent after those that are there, although the clock says otherwise', () => {
  expect(sendingTime([at(1, '2999-01-01T00:00:00Z'), at(2)])).toBe('2999-01-01T00:00:00.001Z');
  // A precision of -3 allows a difference of less than 500 ms.
  expect(Date.parse(sendingTime([]))).toBeCloseTo(Date.now(), -3);
});
