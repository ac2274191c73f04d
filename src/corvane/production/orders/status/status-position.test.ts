/*
 * Checks how an order's status, given as an object or a bare name, leads to its pipeline position.
 */
import type { OrderStatus } from '@/corvane/records/orders/order';

import { resolveStatusPosition } from './status-position';

/**
 * 'On Hold' has no position, so it gives null even though its name is found.
 */
const statuses: OrderStatus[] = [
  { id: 3, name: 'Manufacturing', slug: 'making', position: 3 },
  { id: 4, name: 'On Hold' },
];

test.each<[OrderStatus | string | null, number | null]>([
  [{ id: 3, position: 7 }, 7],
  [{ id: 3, position: '7' as never }, 3],
  [{ slug: 'MAKING' }, 3],
  [{ id: 99 }, null],
  [' manufacturing ', 3],
  ['making', 3],
  ['On Hold', null],
  ['elsewhere', null],
  [' ', null],
  [null, null],
])('an order with the status %j stands at %p', (status, position) => {
  expect(resolveStatusPosition(statuses, status)).toBe(position);
});
