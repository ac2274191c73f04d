/*
 * Checks which response shapes `notificationsOf` unwraps and how `isUnread` weighs its two fields.
 */
import { isUnread, notificationsOf } from './notification';

const list = [{ id: 1 }];

test.each([
  [list, list],
  [{ data: list }, list],
  [{ notifications: list }, list],
  [{ data: { data: list } }, list],
  [{ data: { notifications: list } }, list],
  [{ data: { total: 1 } }, []],
  ['none', []],
])('the notifications of %j', (body, notifications) =>
  expect(notificationsOf(body)).toEqual(notifications),
);

// `is_read` decides only if it is a boolean. The 1 is ignored, so the null in `read_at` makes that
// notification unread.
test.each([
  [{ is_read: false, read_at: '2026-01-01' }, true],
  [{ is_read: true, read_at: null }, false],
  [{ is_read: 1 as never, read_at: null }, true],
  [{ read_at: '2026-01-01' }, false],
])('whether %j is unread: %s', (state, unread) =>
  expect(isUnread({ id: 1, ...state })).toBe(unread),
);
