/*
 * Checks `memberName` with a repeated last name, a nested `person`, values that aren't text and no
 * user at all.
 */
import type { SignedInUser } from '@/core/session/types';

import { memberName } from './member-name';

// An empty `person.name` still wins over `name`, because `??` passes over only null and undefined.
// So the fourth case gives "López" alone.
test.each<[string, SignedInUser | null]>([
  ['Marta Ibáñez', { name: 'Marta', lastname: 'Ibáñez' }],
  ['Marta IBÁÑEZ', { name: 'Marta IBÁÑEZ ', lastname: 'Ibáñez' }],
  ['Ana López', { name: 'Marta', lastname: 'López', person: { name: 'Ana' } }],
  ['López', { name: 'Marta', lastname: 'López', person: { name: '' } }],
  ['7', { name: {}, lastname: 7 } as never],
  ['Sin nombre', {}],
  ['Sin nombre', null],
])('%s', (expected, user) => {
  expect(memberName(user)).toBe(expected);
});
