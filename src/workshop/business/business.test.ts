/*
 * Tests the business record and the inventory against a faked API. One handler logs each request
 * in `asked` and replies with the next entry of `answers`, so a test lists its answers in the
 * order of the requests it causes, then checks both the results and what was sent.
 */
import { answerWith } from '@/core/api/testing';

import { formularioNegocio, negocio } from './business';
import { inventario, valorInventario } from './inventory';

let asked: { params?: object; data?: string }[] = [];
let answers: object[] = [];
answerWith((request) => {
  asked.push(request);
  return answers.shift();
});
// Only the log is emptied here, so a test that sends requests must set `answers` itself.
beforeEach(() => (asked = []));

test('a form has every field as text, and a save trims the texts only', async () => {
  const form = formularioNegocio({ nombre: ' Los Álamos ', telefono: null });
  expect(Object.keys(form)).toHaveLength(19);
  expect([form.telefono, form.moneda]).toEqual(['', '']);
  answers = [{ data: { nombre: 'Los Álamos', telefono: 2225550110, buzones: {} } }];
  const saved = await negocio.guardar({
    nombre: form.nombre,
    moneda: ' MXN',
    activo: true,
    piso: 2,
  });
  expect(JSON.parse(asked[0]!.data!)).toMatchObject({
    nombre: 'Los Álamos',
    moneda: 'MXN',
    activo: true,
    piso: 2,
  });
  // The number sent as `telefono` comes back as text, and `buzones`, an object instead of a list,
  // as an empty list.
  expect(saved).toMatchObject({ nombre: 'Los Álamos', telefono: '2225550110', buzones: [] });
});

const row = (id: number, workstation_id: number | string = 2) => ({
  id,
  workstation_id,
  stock: '2',
  price_per_unit: 1.5,
});

test('the stock is read page by page, in order, and is worth its cost', async () => {
  answers = [
    { data: { data: [row(1), null, row(2, '2')], last_page: 2 } },
    { data: { data: [{ id: 3, workstation_id: 2, stock: null }] } },
  ];
  // The null row is dropped, and the text '2' counts as workshop 2.
  const rows = await inventario(2);
  expect(rows.map(({ id }) => id)).toEqual([1, 2, 3]);
  // Rows 1 and 2 are worth 2 × 1.5 = 3 each; the null stock of row 3 counts as 0.
  expect(valorInventario(rows)).toBe(6);
  expect(asked.map(({ params }) => params)).toMatchObject([
    { page: 1, per_page: 200, workstation_id: 2 },
    { page: 2 },
  ]);
});

test.each([
  ['another workshop’s row', { data: { data: [row(1), row(2, 7)] } }, 'Inventario de otro negocio'],
  ['no list', { data: {} }, 'No se pudo leer el inventario'],
])('%s fails the whole read', async (_, body, message) => {
  answers = [body];
  await expect(inventario(2)).rejects.toThrow(message);
});
