/*
 * Checks how a role's permissions are labelled, sorted and counted, using rows that mix numbers,
 * booleans, missing rights and different forms of module.
 */
import {
  grantedModules,
  moduleLabel,
  permsOf,
  rightsSummary,
  rowsByLabel,
  type Role,
} from './role';

const role: Role = {
  id: 7,
  role_permissions: [
    { module_id: 2, module: { name: 'Tasks' }, c: 1, r: true, u: 1, d: 1 },
    { module_id: 3, module: 'orders', c: 0, r: 1 },
    { module_id: 9, module: {}, c: false, r: 0 },
  ],
};

test('what a role allows, in any of its forms', () => {
  // The collator puts "orders" before "Tasks"; plain string order would put the capital T first.
  expect(rowsByLabel(role).map(moduleLabel)).toEqual(['Module 9', 'orders', 'Tasks']);
  // Tasks has all four rights, so it is full. Orders has only `r`, so it is partial. Module 9 has
  // none and counts only towards the 3.
  expect(rightsSummary(permsOf(role))).toBe('3 modules · 1 full · 1 partial');
  expect(grantedModules(role)).toBe('2 modules granted');
  // `rolePermissions` takes precedence over `role_permissions`, even if it is empty.
  expect(grantedModules({ ...role, rolePermissions: [] })).toBe('0 modules granted');
});
