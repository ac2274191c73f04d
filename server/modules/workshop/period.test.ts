/*
 * Checks the first and last day of each kind of period, including weeks that cross a year and a
 * leap February.
 */
import { isWithin, periodAround } from './period';

test.each([
  ['dia', '2026-03-10', '2026-03-10', '2026-03-10'],
  ['semana', '2026-03-09', '2026-03-09', '2026-03-15'],
  ['semana', '2026-03-15', '2026-03-09', '2026-03-15'],
  ['semana', '2026-01-01', '2025-12-29', '2026-01-04'],
  ['mes', '2024-02-29', '2024-02-01', '2024-02-29'],
  ['mes', '2026-12-31', '2026-12-01', '2026-12-31'],
  ['ano', '2026-03-10', '2026-01-01', '2026-12-31'],
])('the %s around %s lasts from %s to %s', (name, today, desde, hasta) => {
  const period = periodAround(today, name);
  expect(period).toEqual({ desde, hasta });
  // The last day counts until its end, because `isWithin` ignores the time.
  expect(isWithin(period, `${hasta} 23:10:00`)).toBe(true);
  expect(isWithin(period, null)).toBe(false);
});
