/*
 * Checks the way from a stored material to its request body, and the order of the units offered.
 */
import { formOfMaterial, materialBody, unitsFor } from './material-form';

/**
 * The quantity is a text and the price a number, so both kinds pass through the form.
 */
const LINEN = { id: 901, color: 'Lino', stock: '12.5', unit: 'yd', price_per_unit: 15 };

test.each([
  [{}, { ...LINEN, stock: 12.5, workstation_id: 2, status: 1 }],
  [
    { stock: '0', price_per_unit: '0' },
    { stock: 0, price_per_unit: 0 },
  ],
  [{ stock: '2,5' }, { stock: 2.5 }],
  [{ stock: '-1' }, null],
  [{ price_per_unit: 'abc' }, null],
  [{ price_per_unit: ' ' }, null],
  [{ color: ' ' }, null],
])('a material with %j is saved as %j', (typed, body) => {
  // Starts with status 0 to show that the body sends 1 regardless.
  const form = formOfMaterial({ ...LINEN, workstation_id: 2, status: 0 });
  const saved = materialBody({ ...form, ...typed }, 2);
  if (body) expect(saved).toMatchObject(body);
  else expect(saved).toBeNull();
});

test("a unit of the firm's stands before the usual ones", () => {
  // 'yd' isn't a usual unit and is added, while 'metro' moves to the front without a duplicate.
  expect(unitsFor('yd').slice(0, 3)).toEqual(['yd', 'pieza', 'metro']);
  expect(unitsFor('metro').slice(0, 3)).toEqual(['metro', 'pieza', 'yarda']);
});
