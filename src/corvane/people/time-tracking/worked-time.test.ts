/*
 * Checks the arithmetic of shifts, breaks, date ranges, durations and pay. The functions for
 * running shifts and ranges read the current time, so fake timers are installed around each test,
 * and a test that depends on the time sets it first. Clock times without a zone count as UTC,
 * whereas date ranges follow the device's zone.
 */
import { onDeviceIn } from '@/core/dates/testing';
import {
  secondsToHm,
  secondsToTimeString,
  timeStringToSeconds,
} from '@/corvane/records/time/durations';

import { getDateRange } from './date-range';
import { breakElapsedSeconds, timesheetTotals, workedElapsedSeconds } from './worked-time';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const closed = { check_in: '2026-06-17 15:30:00', check_out: '2026-06-17 15:45:00' };
const open = { check_in: '2026-06-17 16:50:00', check_out: null };
const unreadable = { check_in: 'soon', check_out: 'later' };
const night = { check_in: '2026-03-08 06:00:00', check_out: '2026-03-08 06:30:00' };

// In the first case, 15:00 to 17:00 is 7200 s, and the 900 s of `closed` leave 6300. The
// unreadable break counts as 0 s. In the second, the start is one second ahead, and the result of
// -1 is raised to 0.
test.each([
  ['a closed break counts off, an open one not yet', '15:00:00', [unreadable, closed, open], 6300],
  ['a start that lies ahead', '17:00:01', [], 0],
])('%s', (_, start, breack_check_ins, seconds) => {
  jest.setSystemTime(new Date('2026-06-17T17:00:00Z'));
  const entry = { id: 1, check_in: `2026-06-17 ${start}`, breack_check_ins };
  expect(workedElapsedSeconds(entry)).toBe(seconds);
});

test('a break lasts since the latest one that is open', () => {
  jest.setSystemTime(new Date('2026-06-17T17:00:00Z'));
  const forgotten = { check_in: '2026-06-17 12:00:00' };
  // `open` began at 16:50, ten minutes before now, hence 600. `forgotten` is open too, as a
  // missing `check_out` counts like null, but it began earlier.
  expect(breakElapsedSeconds([forgotten, open, closed])).toBe(600);
  expect([undefined, [], [closed], [{ check_in: 'soon' }]].map(breakElapsedSeconds)).toEqual([
    0, 0, 0, 0,
  ]);
});

describe('on a phone in Chicago', () => {
  onDeviceIn('America/Chicago');

  test('a night in which the clocks jump ahead is an hour shorter than they say', () => {
    // The shift lasts from ten in the evening until six in the morning.
    jest.setSystemTime(new Date('2026-03-08T06:00:00-05:00'));
    // The shift starts at 04:00 UTC, ten in the evening in Chicago, and now is 11:00 UTC. That is
    // seven hours, though the wall clock suggests eight, and the break of half an hour leaves 6.5.
    const entry = { id: 1, check_in: '2026-03-08 04:00:00', breack_check_ins: [night] };
    expect(workedElapsedSeconds(entry)).toBe(6.5 * 3600);
  });

  // Weeks run from Sunday to Saturday. The times have no zone, so `Date` reads them as local:
  // 23:30 on 31 December is already January in UTC, but must still give the local day.
  test.each([
    ['2026-03-08T23:59', 'Week', '2026-03-08', '2026-03-14'],
    ['2026-11-07T00:00', 'Week', '2026-11-01', '2026-11-07'],
    ['2028-02-29T12:00', 'Month', '2028-02-01', '2028-02-29'],
    ['2026-12-31T23:30', 'Day', '2026-12-31', '2026-12-31'],
  ] as const)('at %s the %s is from %s to %s', (now, range, from, to) => {
    jest.setSystemTime(new Date(now));
    expect(getDateRange(range)).toEqual({ from, to });
  });
});

// Hours may go past 24. Text without three numeric parts counts as 0, so "8:30" isn't taken for
// hours and minutes.
test.each([
  ['08:30:00', 30_600],
  ['100:00:00', 360_000],
  ['::', 0],
  ['8:30', 0],
  ['a:b:c', 0],
  [null, 0],
])('%p lasts %p seconds', (text, seconds) => expect(timeStringToSeconds(text)).toBe(seconds));

test('durations as the clock and as people write them', () => {
  // Negative durations become zero, and fractions of a second are cut off, not rounded.
  expect([-5, 59.9, 360_000].map(secondsToTimeString)).toEqual([
    '00:00:00',
    '00:00:59',
    '100:00:00',
  ]);
  expect([0, 3725].map(secondsToHm)).toEqual(['0h 0m', '1h 2m']);
});

test("an entry earns by its own rate, else by the employee's", () => {
  const [own, employees] = [
    { id: 1, total_hours_worked: '02:00:00', hourly_pay_rate: 20, employee: { hourly_pay: '18' } },
    { id: 2, total_hours_worked: '01:30:00', hourly_pay_rate: '0', employee: { hourly_pay: '18' } },
  ];
  const unpaid = { id: 3, total_hours_worked: '00:10:00' };
  // The first entry earns 2 × 20 = 40. The second has a rate of "0", which counts as none, so it
  // earns 1.5 × 18 = 27. The third adds its 600 s but no pay.
  expect(timesheetTotals([own, employees, unpaid])).toEqual({ totalSeconds: 13_200, totalPay: 67 });
});
