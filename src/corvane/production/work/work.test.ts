/*
 * Checks the pure functions behind the check-in and calendar tabs: durations, times, reading the
 * clock answer and grouping events.
 */
import type { ClockEntry } from '@/corvane/live/clock/clock-entry';
import type { ProductionEvent } from '@/corvane/production/calendar/calendar-item';

import {
  entryDurationSeconds,
  formatDateTime,
  formatDuration,
  selectMyClock,
  selectRecentEntries,
} from './clock-view';
import { groupEventsByDate } from './events-by-date';

// 90,000 seconds are 1500 minutes, shown as 25h because hours never roll over into days. Null must
// give a dash, although `Number(null)` would be 0.
test.each([
  [59, '< 1m'],
  [60, '1m'],
  ['3600', '1h'],
  [3660, '1h 1m'],
  [90_000, '25h'],
  [-5, '—'],
  [null, '—'],
  ['soon', '—'],
])('%j seconds are %s', (seconds, duration) => expect(formatDuration(seconds)).toBe(duration));

const AT_WORK = { id: 1, check_in: '2026-01-05 14:00:00', check_out: '2026-01-05 15:00:00' };

// A total of zero or one that can't be read falls back to the hour between the two times. An end
// before the start is clamped to 0, and an unreadable end gives 0 instead of counting until now.
test.each<[Partial<ClockEntry>, number]>([
  [{ total_hours_worked: '00:45:00' }, 2700],
  [{ total_hours_worked: '00:00:00' }, 3600],
  [{ total_hours_worked: '45:00' }, 3600],
  [{ check_out: '2026-01-05T13:00:00Z' }, 0],
  [{ check_out: 'late' }, 0],
])('an entry with %j lasts %i seconds', (fields, seconds) =>
  expect(entryDurationSeconds({ ...AT_WORK, ...fields })).toBe(seconds),
);

// 14:00 UTC is expected as 8:00 AM, so this holds for a display zone six hours behind UTC.
test('times of the clock are UTC where they name no zone', () => {
  expect(formatDateTime(AT_WORK.check_in)).toBe('Jan 5, 8:00 AM');
  expect(formatDateTime('')).toBe('—');
});

// The fields may sit under `data` or at the top level. An array doesn't count as a record, so
// `data: []` falls back to the top level.
test.each([
  [{ data: { checkInout: AT_WORK, checkInOutData: [AT_WORK, null, []] } }, AT_WORK, [AT_WORK]],
  [{ checkInout: AT_WORK, data: [] }, AT_WORK, []],
  [{ checkInout: [AT_WORK], checkInOutData: {} }, null, []],
  ['down', null, []],
])('the clock in %j', (answer, mine, recent) => {
  expect(selectMyClock(answer)).toEqual(mine);
  expect(selectRecentEntries(answer)).toEqual(recent);
});

test('events stand under their days, those without one first', () => {
  // The index becomes the event's id. "soon" sorts after the digits, so its group comes last,
  // apart from the null one though both are titled with a dash.
  const dates = ['2026-01-10', '2026-01-03T00:00:00Z', null, '2026-01-10', 'soon'];
  const events = dates.map((date, id): ProductionEvent => ({ id, date }));
  const days = groupEventsByDate(events).map((day) => [day.title, day.events.map(({ id }) => id)]);
  expect(days).toEqual([
    ['—', [2]],
    ['Jan 3, 2026', [1]],
    ['Jan 10, 2026', [0, 3]],
    ['—', [4]],
  ]);
});
