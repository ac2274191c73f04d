/*
 * Checks the map's helpers without a map: which members get a marker, how data is serialised for
 * the page, and when the tile address carries a key.
 */
import type { MiembroDirectorio } from './api';
import { datosMapa, tileAddress, serializarMapa } from './map-page';

test.each([
  [19.4, -99.1, 1],
  [0, 180, 1],
  [91, 0, 0],
  [0, -181, 0],
  [NaN, 0, 0],
  ['19.4', '-99.1', 0],
  [null, null, 0],
])('a member at %s, %s is on the map: %i', (lat, lng, count) => {
  // The cast lets a row hold texts or null, which the filter has to reject at run time.
  const row = { lat, lng } as MiembroDirectorio;
  expect(datosMapa([row], null).items).toHaveLength(count);
});

test('data is safe inside a script element, and parses to the same value', () => {
  // `$&` has a special meaning in `String.replace`, and the two escapes are line separators that
  // older JavaScript didn't allow in string literals.
  const data = { nombre: '</script> $& \u2028 \u2029 "' };
  const text = serializarMapa(data);
  expect(text).not.toMatch(/[<\u2028\u2029]/);
  expect(JSON.parse(text)).toEqual(data);
});

test('only a key that was set goes to the tile service', () => {
  expect(tileAddress('  ')).toMatch(/\.png$/);
  expect(tileAddress(' a&b ')).toMatch(/\.png\?key=a%26b$/);
});
