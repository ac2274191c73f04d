/*
 * Checks `digTotal` on its own, then runs `usePaginatedList` against a mocked `api.get` that
 * records what is asked for. The tests compare both the rows shown and the requests sent, because
 * a needless request wouldn't show in the rows. A page counts as full at 50 rows.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { api } from '@/core/api/client';

import { listOf } from './list-of';
import { queryClient } from './query-client';
import { digTotal, usePaginatedList } from './use-paginated-list';

// The tests of 130 rows share one query key, so pages left in the cache would show up in the next
// test.
afterEach(() => queryClient.clear());

// `meta.total` is tried before `total` on the same level, so 7 wins over 9.
test.each([
  [{ data: { data: [], total: 120 } }, 120],
  [{ meta: { total: 7 }, total: 9 }, 7],
  [{ data: [] }, undefined],
  ['text', undefined],
])('total of %j', (body, total) => expect(digTotal(body)).toBe(total));

test('a full page leads to one more request, a short one ends the list', async () => {
  const sizes = [50, 50, 0];
  const asked: unknown[] = [];
  jest.spyOn(api, 'get').mockImplementation(async (_, config) => {
    asked.push(config?.params);
    // The request is recorded first, so `length - 1` is its own index. The third one gets 0 rows,
    // fewer than 50, which ends the list.
    return { data: { data: Array(sizes[asked.length - 1]).fill({ id: 1 }) } };
  });
  const { result } = renderHook(() =>
    usePaginatedList('admin/orders', { search: undefined, status: 'new' }, listOf),
  );
  await waitFor(() => expect(result.current.items).toHaveLength(50));
  expect(asked).toEqual([{ status: 'new', per_page: 50, page: 1 }]);

  act(() => {
    // Both calls come from one render and see `canAsk` true. `cancelRefetch: false` makes the
    // second join the running request instead of sending another.
    result.current.onEndReached();
    result.current.onEndReached();
  });
  await waitFor(() => expect(result.current.items).toHaveLength(100));
  act(() => result.current.onEndReached());
  await waitFor(() => expect(result.current.hasMore).toBe(false));
  act(() => result.current.onEndReached());
  expect(asked).toHaveLength(3);
});

describe('a list of 130 rows', () => {
  let asked: number[];
  /** Returns the mocked response for a page. Tests replace it to delay or fail a request. */
  let answer: (page: number) => Promise<unknown>;
  const rowsOfPage = (page: number) =>
    Array.from({ length: Math.min(50, 130 - (page - 1) * 50) }, (_, i) => ({ id: page * 100 + i }));

  beforeEach(() => {
    asked = [];
    // Retries would delay the error of a rejected page and add entries to `asked`.
    queryClient.setDefaultOptions({ queries: { retry: false } });
    answer = async (page) => ({ data: rowsOfPage(page) });
    jest.spyOn(api, 'get').mockImplementation(async (_, config) => {
      const { page } = config?.params as { page: number };
      asked.push(page);
      return { data: await answer(page) };
    });
  });

  const show = async () => {
    const { result } = renderHook(() => usePaginatedList('admin/contacts', null, listOf));
    await waitFor(() => expect(result.current.items).toHaveLength(50));
    return result;
  };

  test('goes on when its end is reached while it is read again', async () => {
    const list = await show();
    let arrive = () => {};
    answer = (page) =>
      new Promise((resolve) => (arrive = () => resolve({ data: rowsOfPage(page) })));
    act(() => list.current.refresh());
    await waitFor(() => expect(list.current.refreshing).toBe(true));
    // Page 1 is still pending, so `canAsk` is false and the hook only keeps the end in
    // `endReachedOf`.
    act(() => list.current.onEndReached());
    expect(asked).toEqual([1, 1]);

    // Replaced before page 1 arrives, since its arrival sets off the request for page 2.
    answer = async (page) => ({ data: rowsOfPage(page) });
    await act(async () => arrive());
    await waitFor(() => expect(list.current.items).toHaveLength(100));
    expect(asked).toEqual([1, 1, 2]);
  });

  test('asks for a page that failed only when told to', async () => {
    const list = await show();
    answer = async () => Promise.reject(new Error('Network Error'));
    act(() => list.current.onEndReached());
    await waitFor(() => expect(list.current.moreFailed).toBe(true));
    act(() => list.current.onEndReached());
    act(() => list.current.onEndReached());
    expect(asked).toEqual([1, 2]);
    expect(list.current).toMatchObject({ error: 'Could not load data.', refreshing: false });

    answer = async (page) => ({ data: rowsOfPage(page) });
    // `loadMore` also forgets the end kept after the failure; otherwise page 3 would follow page 2
    // by itself.
    act(() => list.current.loadMore());
    await waitFor(() => expect(list.current.items).toHaveLength(100));
    expect(list.current).toMatchObject({ error: null, moreFailed: false });
    expect(asked).toEqual([1, 2, 2]);
  });
});
