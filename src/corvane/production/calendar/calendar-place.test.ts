/*
 * Checks how calendar places step, how they are titled and which days a week holds. The first
 * group runs in a time zone with clock changes, where a day can last 23 or 25 hours: 24 hours
 * after midnight on 1 November it is still 1 November.
 */
import { onDeviceIn } from '@/core/dates/testing';

import {
  placeOf,
  placeTitle,
  stepped,
  viewedAs,
  weekDays,
  type CalendarView,
} from './calendar-place';

describe('in Chicago', () => {
  onDeviceIn('America/Chicago');

  // The clocks go forward on 8 March 2026 and back on 1 November.
  test.each<[CalendarView, string, string, string]>([
    ['day', '2026-03-07', '2026-03-08', 'Sunday, March 8'],
    ['day', '2026-03-08', '2026-03-09', 'Monday, March 9'],
    ['day', '2026-10-31', '2026-11-01', 'Sunday, November 1'],
    ['day', '2026-11-01', '2026-11-02', 'Monday, November 2'],
    ['week', '2026-03-04', '2026-03-11', 'Mar 8 – Mar 14'],
    ['week', '2026-10-28', '2026-11-04', 'Nov 1 – Nov 7'],
    ['week', '2025-12-27', '2026-01-03', 'Dec 28 – Jan 3'],
  ])('one %s on from %s is %s, and back again', (view, from, to, title) => {
    const next = stepped(placeOf(from, view), 1);
    expect(next).toEqual(placeOf(to, view));
    expect(placeTitle(next)).toBe(title);
    expect(stepped(next, -1)).toEqual(placeOf(from, view));
  });

  test('a week has seven days, whatever their length', () => {
    const days = ['01', '02', '03', '04', '05', '06', '07'].map((day) => `2026-11-${day}`);
    expect(weekDays('2026-11-01')).toEqual(days);
    expect(weekDays('2026-11-07')).toEqual(days);
    // A key that isn't a date gives no days, rather than the week of today.
    expect(weekDays('soon')).toEqual([]);
  });
});

test('the month follows the days, and the chosen day stays while months pass', () => {
  // December is month 11, so the step asks for month 12, which `Date` turns into January of the
  // next year.
  const january = stepped(placeOf('2025-12-31', 'month'), 1);
  expect(january).toEqual({ view: 'month', day: '2025-12-31', year: 2026, month: 0 });
  expect(placeTitle(january)).toBe('January 2026');
  // Leaving the month view drops the month that was paged to and returns to that of the chosen
  // day.
  expect(viewedAs(january, 'week')).toEqual(placeOf('2025-12-31', 'week'));
  // Seven days after 28 January is 4 February, so this step moves the month too.
  const later = stepped(placeOf('2026-01-28', 'week'), 1);
  expect(placeTitle(viewedAs(later, 'month'))).toBe('February 2026');
});
