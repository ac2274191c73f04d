/*
 * Checks the order, size and uniqueness of the zone list, with and without
 * `Intl.supportedValuesOf`, and the search by displayed name.
 */
import { timeZones, zoneMatches } from './time-zones';

const own = Intl.DateTimeFormat().resolvedOptions().timeZone;
const { supportedValuesOf } = Intl;
// The tests change the shared `Intl` object, so the engine's own function is put back after each.
afterEach(() => Object.assign(Intl, { supportedValuesOf }));

test.each([
  ['lists them', supportedValuesOf],
  ['lists none', undefined],
])('the own zone, UTC and then all others, where the engine %s', (_, supported) => {
  Object.assign(Intl, { supportedValuesOf: supported });
  const zones = timeZones();
  // The `Set` allows for a device whose own zone is UTC, where UTC comes once and two other zones
  // follow.
  expect(zones.slice(0, 3)).toEqual([...new Set([own, 'UTC', ...zones])].slice(0, 3));
  expect(zones.length).toBeGreaterThan(400);
  expect(new Set(zones).size).toBe(zones.length);
  // The constructor throws a `RangeError` for a zone that the engine doesn't know, which fails the
  // test.
  for (const timeZone of zones) new Intl.DateTimeFormat('en', { timeZone });
});

test.each([
  ['new york', true],
  ['NEW', true],
  ['new_york', false],
])('a search for "%s" finds New York: %s', (search, found) => {
  expect(zoneMatches('America/New_York', search)).toBe(found);
});
