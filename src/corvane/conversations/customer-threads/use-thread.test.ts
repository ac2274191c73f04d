/*
 * Runs the thread hook on fake timers with a mocked screen focus, and counts the requests sent
 * while the screen is in front, out of sight and in front again.
 */
import { act, renderHook } from '@testing-library/react-native';

import { api } from '@/core/api/client';

import { THREAD_POLL_MS, useThread } from './use-thread';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory refer to outer variables only if
 * their names start with `mock`. The inner function reads the value on each call, so a rerender
 * picks up a change.
 */
let mockSeen = true;
jest.mock('@/core/navigation/use-in-front', () => ({ useInFront: () => mockSeen }));

test('a thread is read for as long as somebody can see it', async () => {
  jest.useFakeTimers();
  const get = jest.spyOn(api, 'get').mockResolvedValue({ data: [{ id: 1, body: 'Hi' }] });
  const { result, rerender } = renderHook(() => useThread('+13125550147'));
  const pollsDuring = async (seen: boolean) => {
    mockSeen = seen;
    rerender({});
    // Counting starts after the switch, so 9000 ms at one poll per 3000 ms makes three calls.
    get.mockClear();
    await act(() => jest.advanceTimersByTimeAsync(3 * THREAD_POLL_MS));
    return get.mock.calls.length;
  };
  expect(await pollsDuring(true)).toBe(3);
  expect(await pollsDuring(false)).toBe(0);
  expect(await pollsDuring(true)).toBe(3);
  expect(result.current.messages).toMatchObject([{ body: 'Hi' }]);
});
