/*
 * Sets the clock near the limits between units: times round down, so 6 days and 23 hours read
 * "hace 6 d", and a future date reads "ahora".
 */
import { hace } from './elapsed-text';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

test.each([
  [-HOUR, 'ahora'],
  [59_000, 'ahora'],
  [59 * MINUTE, 'hace 59 min'],
  [61 * MINUTE, 'hace 1 h'],
  [7 * DAY - HOUR, 'hace 6 d'],
  [7 * DAY, new Date(2026, 4, 3).toLocaleDateString()],
])('%i ms ago reads "%s"', (elapsed, text) => {
  const then = new Date(2026, 4, 3, 12);
  jest.useFakeTimers({ now: then.getTime() + elapsed });
  expect(hace(then.toISOString())).toBe(text);
  jest.useRealTimers();
});
