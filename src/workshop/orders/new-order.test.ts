/*
 * Checks how the typed texts of a new order become its request body.
 */
import { NEW_ORDER, orderBody } from './new-order';

// A comma before two digits is a decimal sign, one before three digits separates thousands.
test.each([
  ['150,50', 150.5],
  ['150.5', 150.5],
  [' 80 ', 80],
  ['', 0],
  ['1,234', 1234],
  ['1,234.50', 1234.5],
  ['cien', null],
  ['-5', null],
])('a price typed as "%s" is %s', (precio, price) => {
  // `?? null` turns a refused body into null but keeps a price of 0.
  expect(orderBody({ ...NEW_ORDER, precio }, null)?.precio ?? null).toBe(price);
});

test('what was left empty is sent as nothing', () => {
  const order = { ...NEW_ORDER, titulo: ' Sofá ', descripcion: ' ', fecha_entrega: ' ' };
  expect(orderBody(order, 7)).toEqual({
    cliente_id: 7,
    titulo: 'Sofá',
    descripcion: null,
    estado: 'en_proceso',
    precio: 0,
    fecha_entrega: null,
  });
});
