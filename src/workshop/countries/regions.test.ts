/*
 * Checks the parsed region data and the lookup by country code.
 */
import { COUNTRY_REGIONS, regionsFor } from './regions';

// Lookups are case-sensitive, hence none for "ca", and "constructor" must not reach a property
// that objects inherit.
test.each([
  ['FR', 26],
  ['RU', 83],
  ['PH', 17],
  ['ES', 19],
  ['GB', 4],
  ['PR', 0],
  ['ca', 0],
  ['constructor', 0],
])('%s has %d regions', (country, count) => expect(regionsFor(country)).toHaveLength(count));

test('a region is chosen by its name, in Canada by its code', () => {
  expect(regionsFor('CA')[0]).toEqual({ code: 'AB', name: 'Alberta', value: 'AB' });
  expect(regionsFor('AR')).toContainEqual({ code: 'X', name: 'Córdoba', value: 'Córdoba' });
});

test('the regions of a country stand in order, each with a code of its own', () => {
  const lists = Object.values(COUNTRY_REGIONS);
  expect(lists).toHaveLength(249);
  for (const list of lists) {
    const names = list.map(({ name }) => name);
    // `sort()` compares character codes, so a name that starts with an accented capital belongs
    // after those with Z.
    expect(names).toEqual([...names].sort());
    expect(new Set(list.map(({ code }) => code)).size).toBe(list.length);
  }
});
