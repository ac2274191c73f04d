/*
 * Checks how the role id is found in the user's data, and which permission rows make a module
 * readable.
 */
import type { SignedInUser } from '@/core/session/types';

import { readableSlugs } from './module-permissions';
import { roleIdFromUser } from './roles';

// The first usable field wins. A `role` without an id doesn't end the search, which goes on to the
// person's `role_id`, "7", and gives 7.
test.each<[string, SignedInUser | null, number | null]>([
  ['a text', { rol_id: '21', role_id: 3 }, 21],
  ['blank first', { rol_id: ' ', role_id: 3 }, 3],
  ["the person's role", { person: { role: { id: 14, name: 'Owner' }, rol_id: 2 } }, 14],
  ["the person's role id", { role: { id: undefined as never }, person: { role_id: '7' } }, 7],
  ['nowhere', { id: 1 }, null],
  ['nobody', null, null],
])('role id: %s', (_, user, role) => expect(roleIdFromUser(user)).toBe(role));

// The row without a module is dropped although its right is 1.
test('readable modules are those with a read right of 1, named either way', () => {
  const rows = [
    { module: 'orders', r: 1 },
    { module: { slug: 'tasks' }, r: '1' },
    { module: 'email', r: 0 },
    { module: null, r: 1 },
  ];
  expect([...readableSlugs(rows)]).toEqual(['orders', 'tasks']);
});
