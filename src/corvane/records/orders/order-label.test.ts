/*
 * Tests an order's title and the line below it with different fields missing.
 */
import type { Order } from './order';
import { orderDetails, orderLabel } from './order-label';

// An empty `client_name` is skipped for the client's own name. In the last case the title finds
// the nested company, but the details read only `company_name`.
test.each<[Partial<Order>, string, string]>([
  [{}, 'Order #7', ''],
  [{ client_name: '', client: { name: 'Ann' }, status: 'Sent' }, '#7 · Ann', 'Sent'],
  [{ company_name: 'Diner', status: { label: 'New' } }, '#7 · Diner', 'Diner · New'],
  [{ company: { name: 'Diner' }, status: { name: 'A', label: 'B' } }, '#7 · Diner', 'A'],
])('the order %j is called "%s", with "%s" below', (order, label, details) => {
  expect(orderLabel({ id: 7, ...order })).toBe(label);
  expect(orderDetails({ id: 7, ...order })).toBe(details);
});
