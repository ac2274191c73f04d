/*
 * Checks that the hook moves to the next day by itself while it stays mounted.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useToday } from './use-today';

test('a screen that stays open goes on to the next day', () => {
  // Month 5 is June. One minute after 23:59:30 the tick lands at 00:00:30 on the 18th.
  jest.useFakeTimers({ now: new Date(2026, 5, 17, 23, 59, 30) });
  const { result } = renderHook(useToday);
  expect(result.current).toBe('2026-06-17');
  act(() => jest.advanceTimersByTime(60_000));
  expect(result.current).toBe('2026-06-18');
});
