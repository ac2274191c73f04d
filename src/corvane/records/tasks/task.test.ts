/*
 * Checks the pure helpers that turn task data into display values: priority ranks and colours,
 * personal names and elapsed times, with odd input among the cases.
 */
import { colors } from '@/corvane/kit/theme/tokens';

import { formatElapsed } from './elapsed';
import { personName, priorityFg, priorityRank, type TeamMember } from './task';

test('priorities count whatever their capitals', () => {
  // The last three are unknown or absent, so they rank as "Medium", which is 2.
  const priorities = ['URGENT', 'high', 'Medium', 'low', 'soon', '', null];
  expect(priorities.map(priorityRank)).toEqual([4, 3, 2, 1, 2, 2, 2]);
  expect(['urgent', 'High'].map(priorityFg)).toEqual([colors.danger, colors.textSecondary]);
});

// Blank parts are dropped but the others are joined untrimmed, hence two spaces in "Ann  Lee". An
// empty `email` is not null, so it hides the user's address.
test.each([
  [{ name: '  ', lastname: 'Lee' }, 'Lee'],
  [{ name: 'Ann ', lastname: 'Lee' }, 'Ann  Lee'],
  [{ email: ' ann@example.com ' }, 'ann@example.com'],
  [{ user: { email: 'ann@example.com' } }, 'ann@example.com'],
  [{ email: '', user: { email: 'ann@example.com' } }, 'User'],
  [{ name: {}, lastname: ['Lee'], email: 'ann@example.com' }, 'ann@example.com'],
  [null, 'User'],
])('%j is called %s', (person, name) => {
  expect(personName(person as Partial<TeamMember>)).toBe(name);
});

// The second case is 90,061 seconds: one day and 3,661 seconds, or 01:01:01. An end before the
// start counts as zero.
test.each([
  ['2026-01-03T10:00:00Z', '2026-01-03 10:00:59', '00:00:59'],
  ['2026-01-03T10:00:00Z', '2026-01-04T11:01:01Z', '1d 01:01:01'],
  ['2026-01-03T10:00:00Z', '2026-01-03T09:00:00Z', '00:00:00'],
  ['2026-01-03T10:00:00Z', null, '02:00:00'],
  ['2026-01-03T10:00:00Z', 'soon', null],
  ['soon', null, null],
  [null, '2026-01-03T09:00:00Z', null],
])('from %s to %s are %s', (start, end, elapsed) => {
  // A fixed "now" at noon gives the case without an end its two hours.
  expect(formatElapsed(start, end, Date.parse('2026-01-03T12:00:00Z'))).toBe(elapsed);
});
