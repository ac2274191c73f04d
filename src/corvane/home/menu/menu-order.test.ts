/*
 * Checks that stored menu orders are repaired or rejected, and that a drop swaps two tiles without
 * moving "home".
 */
import { DEFAULT_ORDER, normalize, parseOrder, swapWith } from './menu-order';

test.each([
  [
    'repeats and unknown keys',
    '["orders","unknown","orders",7,"tasks"]',
    ['home', 'orders', 'tasks'],
  ],
  ['home in the middle', '["tasks","home","orders"]', ['home', 'tasks', 'orders']],
])('a stored order with %s still names every tile once', (_, stored, beginning) => {
  const order = parseOrder(stored)!;
  expect(order.slice(0, 3)).toEqual(beginning);
  // Sorting both lists compares the keys regardless of order, so a lost or doubled tile would
  // fail.
  expect([...order].sort()).toEqual([...DEFAULT_ORDER].sort());
});

test.each([[null], ['{"orders":1}'], ['[broken']])('%p is no stored order', (stored) =>
  expect(parseOrder(stored)).toBeUndefined(),
);

test.each([
  ['on another tile', 'orders', 2, ['home', 'tasks', 'orders', 'email']],
  ['on the first place', 'orders', 0, ['home', 'orders', 'tasks', 'email']],
  ['on itself', 'orders', 1, ['home', 'orders', 'tasks', 'email']],
])('a tile dropped %s', (_, key, target, expected) => {
  // `normalize` puts "home" first and appends the other tiles; the slice leaves "home", "orders",
  // "tasks" and "email".
  const order = normalize(['orders', 'tasks', 'email']).slice(0, 4);
  expect(swapWith(order, key, target)).toEqual(expected);
});
