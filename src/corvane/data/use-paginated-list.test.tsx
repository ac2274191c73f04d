/*
 * Checks where `digTotal` finds a list's total, then drives `usePaginatedList` page by page with
 * `api.get` replaced. The mock notes the params of each request, and the number of requests so far
 * selects the size of the page it returns.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { api } from '@/core/api/client';

import { listOf } from './list-of';
import { queryClient } from './query-client';
import { digTotal, usePaginatedList } from './use-paginated-list';

// A total under `meta` counts before one at the top level; a body without a total, or one that is
// plain text, gives undefined.
test.each([
  [{ data: { data: [], total: 120 } }, 120],
  [{ meta: { total: 7 }, total: 9 }, 7],
  [{ data: [] }, undefined],
  ['text', undefined],
])('total of %j', (body, total) => expect(digTotal(body)).toBe(total));

test('a full page leads to one more request, a short one ends the list', async () => {
  // Two full pages of 50 keep the list going; the empty third one ends it.
  const sizes = [50, 50, 0];
  const asked: unknown[] = [];
  jest.spyOn(api, 'get').mockImplementation(async (_, config) => {
    asked.push(config?.params);
    return { data: { data: Array(sizes[asked.length - 1]).fill({}) } };
  });
  const { result, unmount } = renderHook(
    () => usePaginatedList('admin/orders', { search: undefined, status: 'new' }, listOf),
    {
      wrapper: ({ children }) => (
        <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
      ),
    },
  );
  await waitFor(() => expect(result.current.items).toHaveLength(50));
  expect(asked).toEqual([{ status: 'new', per_page: 50, page: 1 }]);

  // Reaching the end twice in one go must ask for page 2 only once.
  act(() => {
    result.current.onEndReached();
    result.current.onEndReached();
  });
  await waitFor(() => expect(result.current.items).toHaveLength(100));
  act(() => result.current.onEndReached());
  await waitFor(() => expect(result.current.hasMore).toBe(false));
  act(() => result.current.onEndReached());
  // Three requests for three pages: neither the doubled call nor the one after the end has added
  // another.
  expect(asked).toHaveLength(3);

  unmount();
  // The client is shared through its module, so the pages cached here are removed.
  queryClient.clear();
});
