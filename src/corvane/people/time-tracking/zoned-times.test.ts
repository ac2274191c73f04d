/*
 * Checks how clock times are written in an entry's zone and in the device's, here Chicago.
 */
import { onDeviceIn } from '@/core/dates/testing';

import { formatDateIn, formatTime, formatTimeIn, zoneAbbrev } from './zoned-times';

onDeviceIn('America/Chicago');

// 03:03 without a zone is UTC, so Denver still has the evening before. An unknown zone falls back
// to Chicago's time without an abbreviation.
test.each([
  ['2025-01-05 03:03:00', 'America/Denver', 'Jan 4, 2025', '8:03 PM', 'MST'],
  ['2025-01-05T14:03:00-06:00', 'America/Chicago', 'Jan 5, 2025', '2:03 PM', ''],
  ['2025-01-05T20:03:00Z', 'Nowhere/Land', 'Jan 5, 2025', '2:03 PM', ''],
  ['soon', 'America/Denver', '—', '—', ''],
])('%s in %s', (time, zone, day, clock, abbreviation) => {
  expect([formatDateIn(time, zone), formatTimeIn(time, zone)]).toEqual([day, clock]);
  expect(zoneAbbrev(time, zone)).toBe(abbreviation);
});

test('a shift through the night in which the clocks change has a zone for each end', () => {
  const [began, ended] = ['2026-03-08 05:00:00', '2026-03-08 12:00:00'];
  // Denver changes its clocks at 09:00 UTC, between the two times.
  expect([began, ended].map((time) => zoneAbbrev(time, 'America/Denver'))).toEqual(['MST', 'MDT']);
  expect([began, ended].map(formatTime)).toEqual(['11:00 PM', '7:00 AM']);
});
