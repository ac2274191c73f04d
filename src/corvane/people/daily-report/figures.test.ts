/*
 * Checks the parsing of figures and the rounded targets.
 */
import { computeProduction, readSystemFacts } from './figures';

// 100000 / 22 rounds to 4545 and 100000 / 4.33 to 23095. The blank string and the absent key both
// give null, not 0.
test('what was produced stands against its target, and what nobody knows against nothing', () => {
  expect(computeProduction({ produced_today: 0, produced_week: '23095.5 USD' })).toEqual([
    { range: 'day', produced: 0, target: 4545, difference: -4545 },
    { range: 'week', produced: 23095.5, target: 23095, difference: 0.5 },
    { range: 'month', produced: null, target: 100000, difference: null },
  ]);
  const facts = readSystemFacts({ orders_without_date: ' ', orders_without_photos: '3' });
  expect(facts.map(({ value }) => value)).toEqual([null, 3, null]);
});
