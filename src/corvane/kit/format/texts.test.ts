/*
 * Checks dates, relative times and full names, with dates read in two time zones.
 */
import { onDeviceIn } from '@/core/dates/testing';

import { formatDate, relativeTime } from './dates';
import { fullName } from './names';

describe.each([
  ['America/Chicago', '1/4/2025'],
  ['Asia/Tokyo', '1/5/2025'],
])('dates in %s', (zone, localDay) => {
  onDeviceIn(zone);

  test('a date alone is the same day everywhere', () => {
    expect(formatDate('2025-01-05')).toBe('1/5/2025');
  });

  test('an instant is shown on the device’s clock', () => {
    // The time is read as UTC: 03:00 is still 9 PM on January 4 in Chicago, but noon on January 5
    // in Tokyo.
    expect(formatDate('2025-01-05 03:00:00')).toBe(localDay);
  });
});

const MINUTE = 60;
const DAY = 24 * 60 * MINUTE;

// Each unit is rounded from the one before: 6.5 days round to 7, hence "1w ago", and 32 days to 5
// weeks, hence the date.
test.each([
  [-DAY, 'just now'],
  [59, 'just now'],
  [89, '1m ago'],
  [90, '2m ago'],
  [59.5 * MINUTE, '1h ago'],
  [6.5 * DAY, '1w ago'],
  [31 * DAY, '4w ago'],
  [32 * DAY, 'Feb 7'],
])('%d seconds ago', (seconds, text) => {
  jest.useFakeTimers({ now: new Date(2025, 2, 11, 12) });
  expect(relativeTime(Date.now() - seconds * 1000)).toBe(text);
  jest.useRealTimers();
});

test('names', () => {
  expect([fullName('', 'Lee'), fullName('', ''), fullName(null, null, 'Guest')]).toEqual([
    'Lee',
    'Unnamed',
    'Guest',
  ]);
});
