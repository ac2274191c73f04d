/*
 * Tests the order of a pipeline, the progress through it, the wording of elapsed time and the
 * reading of status counts.
 */
import {
  buildOrderPipeline,
  formatTimeInStatus,
  orderProgress,
  statusChipCount,
} from './order-format';

/**
 * Id 1 has no position, which counts as 0 and puts it first. Id 9 belongs to another group and
 * drops out.
 */
const pipeline = buildOrderPipeline([
  { id: 3, group: 'order', position: 2 },
  { id: 9, group: 'estimate', position: 1 },
  { id: 1, group: 'order' },
  { id: 2, group: 'order', position: 1 },
  { id: 4, group: 'order', position: 4 },
  { id: 5, group: 'order', position: 5 },
]);

test('a pipeline holds one group, by position', () => {
  expect(pipeline.map(({ id }) => id)).toEqual([1, 2, 3, 4, 5]);
});

// The text id "3" finds the third of five statuses, hence 60%. Id 77 isn't in the pipeline, so
// only its type can give it a progress.
test.each([
  [{ id: '3' }, 60, '60%'],
  [{ id: 5 }, 100, '100%'],
  [{ id: 77, type: 'completed' }, 100, '100%'],
  [{ id: 3, type: 'cancelled' }, 0, 'Cancelled'],
  [{ id: 77 }, 0, '—'],
  ['In production', 0, '—'],
  [null, 0, '—'],
])('the progress of %p', (status, percent, label) => {
  expect(orderProgress(status, pipeline)).toMatchObject({ percent, label });
});

const HOUR = 3600;
const DAY = 24 * HOUR;

// A negative number is a date still to come. `DAY - 1` stays at 23 hours because parts are rounded
// down.
test.each([
  [-5, 'just now'],
  [59, 'just now'],
  [5 * 60 + 59, '5m'],
  [DAY - 1, '23h'],
  [3 * DAY, '3 days'],
  [7 * DAY, '1 week'],
  [8 * DAY, '1 week and 1 day'],
  [17 * DAY, '2 weeks and 3 days'],
])('%d seconds in a status', (seconds, text) => {
  const now = new Date('2025-03-05T12:00:00Z');
  expect(formatTimeInStatus(now.getTime() - seconds * 1000, now)).toBe(text);
});

test('the count of a status, however the server writes it', () => {
  // The unreadable count "x" and the absent status 5 both give 0.
  const counts = { statuses: { 1: 7, 2: '4', 3: { count: 5 }, 4: { count: 'x' } } };
  expect([1, '2', 3, 4, 5].map((key) => statusChipCount(counts, key))).toEqual([7, 4, 5, 0, 0]);
  expect(statusChipCount(null, 1)).toBeUndefined();
});
