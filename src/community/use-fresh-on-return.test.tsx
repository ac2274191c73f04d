/*
 * Checks that coming back to a screen reads an entry again only once it is stale. The router is
 * mocked to hand over the focus effect, which the test then calls itself.
 */
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import { useFreshOnReturn } from './use-fresh-on-return';

let mockReturn: () => void;
// Jest lifts this call above the imports and accepts the outer variable only because its name
// starts with `mock`.
jest.mock('expo-router', () => ({ useFocusEffect: (effect: () => void) => (mockReturn = effect) }));

const KEY = ['feed'];

test('people who come back read anew what is old, and only that', async () => {
  jest.useFakeTimers();
  const read = jest.fn().mockResolvedValue([]);
  const cache = new QueryClient();
  renderHook(
    () => {
      useQuery({ queryKey: KEY, queryFn: read, staleTime: 30_000 });
      useFreshOnReturn(KEY);
    },
    {
      wrapper: ({ children }) => (
        <QueryClientProvider client={cache}>{children}</QueryClientProvider>
      ),
    },
  );
  // After 29 s the entry is still fresh; 2 s later it is 31 s old, past the limit of 30.
  for (const [later, reads] of [
    [29_000, 1],
    [2_000, 2],
  ] as const) {
    await act(() => jest.advanceTimersByTimeAsync(later));
    await act(async () => mockReturn());
    expect(read).toHaveBeenCalledTimes(reads);
  }
  cache.clear();
});
