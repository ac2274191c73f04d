/*
 * Pins that the `all` count lands on the leading chip; without counts, `toEqual` ignores that
 * chip's undefined `count`.
 */
import { chipsDeCategorias } from './categories';

test('there is a chip for all contacts and for each category that is counted', () => {
  expect(chipsDeCategorias()).toEqual([{ key: '', label: 'All' }]);
  expect(chipsDeCategorias({ all: 5, Lead: 3, Prospect: 2 })).toEqual([
    { key: '', label: 'All', count: 5 },
    { key: 'Lead', label: 'Lead', count: 3 },
    { key: 'Prospect', label: 'Prospect', count: 2 },
  ]);
});
