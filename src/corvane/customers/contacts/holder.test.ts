/*
 * Checks that ids match across strings and numbers, and that a contact without a holder gives
 * "nobody" whoever asks.
 */
import { holderOf } from './holder';

test.each([
  ['12', 12, 'me'],
  [12, 7, 'another'],
  [12, null, 'another'],
  [null, 12, 'nobody'],
  [null, null, 'nobody'],
] as const)('a contact of %j, asked by %j, is held by %s', (holder, me, expected) => {
  expect(holderOf({ project_manager_person_id: holder }, me)).toBe(expected);
});
