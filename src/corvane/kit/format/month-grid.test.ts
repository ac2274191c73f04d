/*
 * Checks the month grid, the month's title and the section titles, with days compared as date
 * keys. Grids are built for fixed months, and once for the current one to find today.
 */
import { dayOfKey, toDateKey } from '@/core/dates/day-key';

import { buildMonthGrid, monthTitle } from './month-grid';
import { formatSectionTitle } from './section-title';

test.each([
  ['from the Sunday before the first', 2026, 0, '2025-12-28', '2026-02-07'],
  ['from the first when it is a Sunday', 2026, 1, '2026-02-01', '2026-03-14'],
  ['over the change of clocks', 2025, 2, '2025-02-23', '2025-04-05'],
])('a month shows six weeks %s', (_, year, month, first, last) => {
  const grid = buildMonthGrid(year, month);
  expect(grid).toHaveLength(42);
  expect([grid[0]!.dateKey, grid.at(-1)!.dateKey]).toEqual([first, last]);
  // A day repeated where the clocks change would leave fewer than 42 different keys.
  expect(new Set(grid.map(({ dateKey }) => dateKey)).size).toBe(42);
  // Day 0 of the next month is the last day of this one, so its date is the month's length.
  expect(grid.filter(({ inMonth }) => inMonth)).toHaveLength(
    new Date(year, month + 1, 0).getDate(),
  );
});

test('only today is marked', () => {
  const now = new Date();
  const marked = buildMonthGrid(now.getFullYear(), now.getMonth()).filter((cell) => cell.isToday);
  expect(marked.map(({ dateKey }) => dateKey)).toEqual([toDateKey(now)]);
});

test('days and months in words', () => {
  expect(monthTitle(2026, 0)).toBe('January 2026');
  expect(['2026-01-03', '', '2026-02-30', 'soon'].map(formatSectionTitle)).toEqual([
    'Sat, Jan 3, 2026',
    'No date',
    '2026-02-30',
    'soon',
  ]);
  // A key with a time after the day is refused.
  expect(dayOfKey('2026-01-03T10:00')).toBeNull();
});
