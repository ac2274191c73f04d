/*
 * Checks who stands on the podium and in which order, how pages are merged, and which codes have a
 * flag.
 */
import type { PuestoRanking } from './api';
import { countryFlag, asTheyStand, entriesOf, podiumAndOthers } from './places';

/**
 * Sets only the fields that these tests need; the cast covers the absent ones.
 */
const entry = (person_id: number, points: number) => ({ person_id, points }) as PuestoRanking;
const points = (entries: PuestoRanking[]) => entries.map((one) => one.points);

test.each([
  { all: [10, 5, 0, 3], shown: [5, 10, 3], rest: [0] },
  { all: [0, 7], shown: [7], rest: [0] },
  { all: [9, 9, 0], shown: [9, 9], rest: [0] },
  { all: [0, 0], shown: [], rest: [0, 0] },
])('of $all, $shown stand on the podium', ({ all, shown, rest }) => {
  const { podium, others } = podiumAndOthers(all.map((n, i) => entry(i, n)));
  expect(points(asTheyStand(podium))).toEqual(shown);
  expect(points(others)).toEqual(rest);
});

test('a member on two pages is listed once, at their first position and with the latest data', () => {
  const pages = [
    { data: [entry(1, 9), entry(2, 8)] },
    { data: [{ ...entry(1, 11), person_id: '1' as never }, entry(3, 7)] },
  ];
  // The id '1' on the second page counts as person 1, so the 11 points replace the 9 without
  // moving the entry.
  expect(points(entriesOf(pages))).toEqual([11, 8, 7]);
});

test.each([
  ['GB', '🇬🇧'],
  ['gb', '🌎'],
  ['', '🌎'],
  ['GBR', '🌎'],
  [null, '🌎'],
])('the flag of %s is %s', (code, flag) => {
  expect(countryFlag(code)).toBe(flag);
});
