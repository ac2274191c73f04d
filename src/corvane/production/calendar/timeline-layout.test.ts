/*
 * Tests how a day's items are spread over columns and how times become minutes after midnight.
 * `itemsAt` builds items whose times have no zone, so the layout cases give the same result on any
 * device. The cases with UTC times need a known zone and therefore run as if in Chicago.
 */
import { onDeviceIn } from '@/core/dates/testing';

import { normalizeAppointment } from './calendar-items';
import { layout, minutesOf } from './timeline-layout';

/**
 * A missing or empty time comes back as it is, which `itemsAt` then turns into null.
 */
const on = (time?: string) => time && `2026-01-03T${time}`;

/** Creates a calendar item for each span such as "09:00-10:00", with the titles A, B, C and so on. */
const itemsAt = (...spans: string[]) =>
  spans.map((span, i) => {
    const [start, end] = span.split('-');
    const item = normalizeAppointment({ id: i, title: 'ABCDE'[i] });
    // The times are set after normalizing, so `layout` gets them exactly as written in the span.
    return { ...item, startAt: on(start) || null, endAt: on(end) || null };
  });

// In the second case C starts at 615, after A's end at 600, and takes column 0 again; B overlaps
// both, so all three count two columns. In the last, 23:00-01:00 ends before it starts and gets
// the usual hour: 1380 + 60 = 1440.
test.each([
  ['what only touches', ['10:00-11:00', '09:00-10:00'], 'B 540-600 0/1, A 600-660 0/1'],
  [
    'a column that is free again',
    ['09:00-10:00', '09:30-10:30', '10:15-11:00'],
    'A 540-600 0/2, B 570-630 1/2, C 615-660 0/2',
  ],
  [
    'what begins and ends together',
    ['09:00-10:00', '09:00-10:00', '09:00-10:00'],
    'A 540-600 0/3, B 540-600 1/3, C 540-600 2/3',
  ],
  [
    'ends that are missing, unreadable or too early',
    ['01:00', '03:00-soon', '05:00-05:00', '23:00-01:00'],
    'A 60-120 0/1, B 180-240 0/1, C 300-360 0/1, D 1380-1440 0/1',
  ],
])('a day with %s', (_, spans, placed) => {
  const { timed, allDay } = layout(itemsAt(...spans));
  const shown = timed.map(
    ({ item, start, end, col, cols }) => `${item.title} ${start}-${end} ${col}/${cols}`,
  );
  expect(shown.join(', ')).toBe(placed);
  expect(allDay).toEqual([]);
});

test('what has no readable start stands apart', () => {
  const items = itemsAt('', '09:00', 'noon');
  expect(layout(items).allDay).toEqual([items[0], items[2]]);
});

describe('in Chicago', () => {
  onDeviceIn('America/Chicago');

  // A time without a zone keeps its digits, so even the skipped 02:30 is 2 * 60 + 30 = 150. With a
  // Z it is converted: 08:30 UTC is 3:30 AM after the change, or 210.
  test.each([
    ['2026-01-03T09:30', 570],
    ['2026-01-03T09:30:59', 570],
    ['2026-01-03T15:30:00Z', 570],
    // On this day the clocks skip the hour from 2 to 3 AM.
    ['2026-03-08T02:30', 150],
    ['2026-03-08T08:30:00Z', 210],
    ['', null],
    [null, null],
  ])('%s is at minute %s', (text, minutes) => {
    expect(minutesOf(text)).toBe(minutes);
  });

  test('times of the server are UTC, also where it leaves that out', () => {
    const items = ['2026-01-03 15:30:00', '2026-01-03T15:30:00Z'].map((start_at, id) =>
      normalizeAppointment({ id, start_at }),
    );
    expect(items.map(({ time }) => time)).toEqual(['9:30 AM', '9:30 AM']);
    expect(layout(items).timed.map(({ start }) => start)).toEqual([570, 570]);
  });
});
