/*
 * Runs the pull-to-refresh hook on fake timers to check how long its spinner shows, that a second
 * pull is ignored, and when a failure arrives.
 */
import { act, renderHook } from '@testing-library/react-native';

import { usePullRefresh } from './pull-refresh';

/**
 * The async variant also lets promise callbacks run between timers, which the hook's awaits need.
 */
const after = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

// The longer of the action's time and the 650 ms minimum counts.
test.each([
  [100, 650],
  [2000, 2000],
])('an action of %i ms keeps the spinner for %i ms and runs once', async (takes, shown) => {
  jest.useFakeTimers();
  const action = jest.fn(() => new Promise((resolve) => setTimeout(resolve, takes)));
  const { result } = renderHook(() => usePullRefresh(action));
  act(() => void result.current.onRefresh());
  act(() => void result.current.onRefresh());
  await after(shown - 1);
  expect(result.current.refreshing).toBe(true);
  await after(1);
  expect(result.current.refreshing).toBe(false);
  expect(action).toHaveBeenCalledTimes(1);
});

test('a failure is passed on once the spinner has stopped', async () => {
  jest.useFakeTimers();
  const { result } = renderHook(() => usePullRefresh(() => Promise.reject(new Error('offline'))));
  const failed = jest.fn();
  act(() => void result.current.onRefresh().catch(failed));
  // The rejection is immediate, but is held back until 650 ms have passed.
  await after(649);
  expect(failed).not.toHaveBeenCalled();
  await after(1);
  expect(failed).toHaveBeenCalled();
  expect(result.current.refreshing).toBe(false);
});
