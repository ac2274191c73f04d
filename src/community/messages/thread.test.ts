/*
 * Checks how a thread is put together from pages that arrive in different orders. Each case
 * replays its steps from `EMPTY_THREAD` through `withNewestPage` and `withOlderPage`, then
 * compares the ids held and the cursor for the next older page.
 */
import type { HiloMensajes } from './api';
import { withOlderPage, withNewestPage, EMPTY_THREAD, type Thread } from './thread';

/** The messages of a range of ids, as the server hands them out: the oldest first. */
const page = (from: number, to: number): HiloMensajes => ({
  messages: Array.from({ length: to - from + 1 }, (_, i) => ({
    id: from + i,
    outgoing_person_id: 7,
    message: `${from + i}`,
    attachments: [],
    created_at: '2026-01-05 10:00:00',
  })),
  has_more: from > 1,
  next_before_id: from,
  participants: {},
});

/**
 * `cursor` is the one the older page was requested with, which may be outdated by the time the
 * page arrives.
 */
type Step = { newest: [number, number] } | { older: [number, number]; cursor: number };
const read = (steps: Step[]) =>
  steps.reduce<Thread>(
    (thread, step) =>
      'newest' in step
        ? withNewestPage(thread, page(...step.newest))
        : withOlderPage(thread, page(...step.older), step.cursor),
    EMPTY_THREAD,
  );

// Pages that overlap or adjoin are merged: 54–103 joins 1–100. A newest page of 151–200 leaves a
// gap after 100, so the thread starts afresh, and an older page requested with cursor 51 no longer
// fits the new cursor 151. The cursor is null once message 1 is held.
test.each<[string, Step[], ids: [number, number], cursor: number | null]>([
  ['the newest page alone', [{ newest: [51, 100] }], [51, 100], 51],
  [
    'a message that the newest page no longer reaches stays',
    [{ newest: [51, 100] }, { older: [1, 50], cursor: 51 }, { newest: [54, 103] }],
    [1, 103],
    null,
  ],
  [
    'the next older page is the one before the oldest held',
    [{ newest: [51, 100] }, { newest: [61, 110] }, { older: [21, 50], cursor: 51 }],
    [21, 110],
    21,
  ],
  [
    'after a long absence the thread restarts from the newest page',
    [{ newest: [51, 100] }, { older: [1, 50], cursor: 51 }, { newest: [151, 200] }],
    [151, 200],
    151,
  ],
  [
    'an older page that was requested before the thread restarted is dropped',
    [{ newest: [51, 100] }, { newest: [151, 200] }, { older: [1, 50], cursor: 51 }],
    [151, 200],
    151,
  ],
])('%s', (_, steps, [from, to], cursor) => {
  const thread = read(steps);
  // Counts down, because a thread is held newest first although pages arrive oldest first.
  const ids = Array.from({ length: to - from + 1 }, (_, i) => to - i);
  expect(thread.messages.map(({ id }) => id)).toEqual(ids);
  expect(thread.olderCursor).toBe(cursor);
});

test('the newest page updates changed messages, and keeps the others as they were', () => {
  const before = read([{ newest: [1, 4] }]);
  const changed = page(2, 5);
  changed.messages[0]!.message = 'corregido';
  // Removes message 3 from the page of 2 to 5. It must vanish from the thread, as it lies within
  // the page's range, whereas message 1 lies before that range and stays.
  changed.messages.splice(1, 1);
  const thread = withNewestPage(before, changed);
  expect(thread.messages.map(({ message }) => message)).toEqual(['5', '4', 'corregido', '1']);
  // Message 4 came again unchanged, so the thread must keep the very same object, not an equal
  // copy.
  expect(thread.messages[1]).toBe(before.messages[0]);
});
