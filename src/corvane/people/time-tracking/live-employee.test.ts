/*
 * Checks the wording and limits of position ages, and how incomplete entries are mapped.
 */
import { describePingAge, mapEmployee } from './live-employee';

const MINUTE = 60_000;

// A negative age stands for a phone clock that runs behind. 24 minutes is exactly the limit and
// still fresh; 3000 minutes are 50 hours, rounded down to 2 days.
test.each([
  [-5, 'just now', false],
  [0.5, 'just now', false],
  [24, '24m ago', false],
  [25, '25m ago', true],
  [180, '3h ago', true],
  [50 * 60, '2d ago', true],
])('a place that is %p minutes old', (minutes, label, stale) => {
  const now = Date.parse('2026-06-17T17:00:00Z');
  const ping = new Date(now - minutes * MINUTE).toISOString();
  expect(describePingAge(ping, now)).toEqual({ label, stale });
});

test('a place needs both of its numbers, which may come as texts', () => {
  const entry = { id: 1, latitude: '40.7', longitude: 'west', last_ping_at: null };
  expect(mapEmployee(entry)).toMatchObject({ name: 'Unknown', lat: 40.7, lng: null });
  expect(mapEmployee(entry).freshness).toBeNull();
});
