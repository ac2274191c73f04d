import type { WorkOrder } from '@/corvane/records/work-orders/work-order';

import { buildWorkOrderPayload, linkedOrder } from './work-order-form';
import { assigneeName, orderLabel, selectWorkOrder } from './work-order-texts';

test('a work order is read out of every envelope', () => {
  const record = { id: 7 };
  for (const body of [
    { workOrders: record },
    { work_order: record },
    { data: { workOrders: record } },
    { data: record },
  ]) {
    expect(selectWorkOrder(body)).toBe(record);
  }
  for (const body of [null, '', {}, { data: [] }, { data: {} }]) {
    expect(selectWorkOrder(body)).toBeNull();
  }
});

test('who does it, and what its order is called', () => {
  const people = [{ id: 3 }, { id: 0, name: 'Ana' }, { id: 4, name: 'Ana', lastname: null }, null];
  expect(people.map(assigneeName)).toEqual(['Unassigned', 'Unassigned', 'Ana', 'Unassigned']);
  const company = { name: 'Lumen Diner' };
  expect(orderLabel({ id: 9, client: { name: '' }, company })).toBe('Order #9');
  expect(orderLabel({ id: 9, company })).toBe('#9 · Lumen Diner');
  const order = { id: 9, client: { name: 'Ana' } };
  expect(linkedOrder({ order_id: null, order })).toBe('#9 · Ana');
  expect(linkedOrder({ order_id: 9 })).toBe('Order #9');
  expect(linkedOrder({})).toBe('');
});

test('a price is sent unless there was none and is none', () => {
  const sent = (estimate_price: WorkOrder['estimate_price'], id?: number) =>
    buildWorkOrderPayload({ id, estimate_price, department: 'Sewing' });
  expect(sent(undefined)).toHaveProperty('estimate_price', '');
  expect(sent(null, 1)).not.toHaveProperty('estimate_price');
  expect(sent(' 80 ', 1)).toHaveProperty('estimate_price', '80');
  expect(sent('', 1)).toHaveProperty('estimate_price', '');
  expect(sent(90, 1)).toMatchObject({ estimate_price: '90', department: 'Sewing' });
  for (const estimate_price of ['***', '']) {
    expect(selectWorkOrder({ data: { id: 1, estimate_price } })?.estimate_price).toBeNull();
  }
});

test.each([
  ['2026-06-20T00:00:00.000000Z', '2026-06-20'],
  [' 2026-06-20 ', '2026-06-20'],
  ['2026-06', '2026-06'],
  [null, ''],
])('the due date %j is written %j', (due_date, written) => {
  expect(buildWorkOrderPayload({ due_date }).due_date).toBe(written);
});
