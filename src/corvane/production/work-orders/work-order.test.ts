import { buildWorkOrderPayload, initialFor } from './work-order-form';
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
  expect(initialFor({ id: 1, order_id: null, order })).toMatchObject({
    orderId: 9,
    orderLabelText: '#9 · Ana',
  });
  expect(initialFor({ id: 1, order_id: 9 }).orderLabelText).toBe('Order #9');
});

test('a price is sent unless there was none and is none', () => {
  const sent = (record: { estimate_price: string | null } | null, estimatePrice: string) => {
    const edited = record && { id: 1, department: 'Sewing', ...record };
    return buildWorkOrderPayload({ ...initialFor(edited), estimatePrice }, edited);
  };
  expect(sent(null, ' ')).toHaveProperty('estimate_price', '');
  expect(sent({ estimate_price: null }, '')).not.toHaveProperty('estimate_price');
  expect(sent({ estimate_price: null }, ' 80 ')).toHaveProperty('estimate_price', '80');
  expect(sent({ estimate_price: '90' }, '')).toHaveProperty('estimate_price', '');
  expect(sent({ estimate_price: '90' }, '90')).toHaveProperty('department', 'Sewing');
});
