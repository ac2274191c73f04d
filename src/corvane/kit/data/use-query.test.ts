/*
 * Drives `useQuery` through requests that stay open until a test settles them, to check what the
 * hook shows before, during and after a load. Time is fake, and `mockInFront` decides whether the
 * screen counts as being in front. The length of `asked` tells whether a step sent a request, and
 * its indexes follow the order of sending.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { api } from '@/core/api/client';
import { tellNews } from '@/core/api/news';
import { setWorkstationId } from '@/core/spaces/active-workstation';

import { listOf } from './list-of';
import { queryClient } from './query-client';
import { useQuery } from './use-query';

/**
 * The factory of `jest.mock` is hoisted above the imports and may refer to this variable because
 * its name starts with `mock`. It reads the value on each call, so a flip takes effect at the
 * hook's next render.
 */
let mockInFront = true;
jest.mock('@/core/navigation/use-in-front', () => ({ useInFront: () => mockInFront }));

/** The requests sent so far. Each is pending until the test calls `answer` or `fail`. */
let asked: { answer: (body: unknown) => Promise<void>; fail: () => Promise<void> }[];

beforeEach(() => {
  jest.useFakeTimers();
  mockInFront = true;
  asked = [];
  jest.spyOn(api, 'get').mockImplementation(
    () =>
      new Promise((resolve, reject) => {
        // Settling and flushing happen inside one `act`, so the hook has rendered the outcome once
        // the promise resolves.
        const end = (how: () => void) => act(async () => (how(), pass()));
        asked.push({
          answer: (data) => end(() => resolve({ data })),
          fail: () => end(() => reject(new Error('Network Error'))),
        });
      }),
  );
});
afterEach(() => queryClient.clear());

/**
 * Even with 0 ms this runs timers that are due and lets pending promise callbacks go on.
 */
const pass = async (time = 0) => void (await jest.advanceTimersByTimeAsync(time));
const show = (path: string | null) =>
  renderHook((props: { path: string | null }) => useQuery(props.path, { page: 1 }, listOf), {
    initialProps: { path },
  });

test('keeps the last good rows beside an error, and tells who asked for them', async () => {
  const { result } = show('admin/orders');
  expect(result.current).toMatchObject({ data: null, waiting: true });
  await asked[0]!.answer({ data: { data: [{ id: 1 }] } });
  expect(result.current).toMatchObject({ data: [{ id: 1 }], waiting: false });

  await act(async () => result.current.refetch());
  expect(result.current).toMatchObject({ data: [{ id: 1 }], waiting: false, refreshing: true });
  await asked[1]!.fail();
  const failed = { data: [{ id: 1 }], error: 'Network Error', refreshing: false };
  expect(result.current).toMatchObject(failed);

  // While a background refetch is running, the old data and the old error stay.
  await act(async () => (tellNews(), pass(100)));
  expect(asked).toHaveLength(3);
  expect(result.current).toMatchObject(failed);
});

test('another path has nothing of the one before, and a sheet that opens again asks anew', async () => {
  const { result, rerender } = show('admin/a');
  rerender({ path: 'admin/b' });
  await asked[1]!.answer([{ id: 'b' }]);
  // The answer for `admin/a` comes last: it belongs to another query key and must not replace the
  // rows of `admin/b`.
  await asked[0]!.answer([{ id: 'a' }]);
  expect(result.current.data).toEqual([{ id: 'b' }]);
  rerender({ path: null });
  expect(result.current).toMatchObject({ data: null, waiting: false });
  rerender({ path: 'admin/b' });
  expect(result.current).toMatchObject({ data: null, waiting: true });
  expect(asked).toHaveLength(3);
});

test.each([
  ['with the screen', 'admin/a'],
  ['in a sheet of the screen', null],
])('what is opened again %s is read, however fresh the cache is', async (_, path) => {
  // Both rounds share the cache, and the fake clock isn't moved on between them. With a null path
  // the hook mounts idle and then switches to a key that is already cached in the second round, a
  // case that `refetchOnMount` misses.
  for (const opening of [0, 1]) {
    const { rerender, unmount } = show(path);
    rerender({ path: 'admin/a' });
    expect(asked).toHaveLength(opening + 1);
    await asked[opening]!.answer([]);
    unmount();
  }
});

test('a cached path is refetched once its screen comes to the front for the first time', async () => {
  const first = show('admin/a');
  await asked[0]!.answer([]);
  first.unmount();
  mockInFront = false;
  const { rerender } = show('admin/a');
  expect(asked).toHaveLength(1);
  mockInFront = true;
  rerender({ path: 'admin/a' });
  expect(asked).toHaveLength(2);
});

test('a change is read at once where somebody looks, else when they come back', async () => {
  const { rerender } = show('admin/orders');
  // The running request may have been sent before the change, so another one has to follow.
  await act(async () => (tellNews(), pass(100)));
  await asked[0]!.answer([{ id: 1 }]);
  expect(asked).toHaveLength(2);
  await asked[1]!.answer([{ id: 1 }, { id: 2 }]);

  const look = async (inFront: boolean) => {
    mockInFront = inFront;
    rerender({ path: 'admin/orders' });
    await act(() => pass());
  };
  await look(false);
  await look(true);
  // Coming back alone sends nothing: there was no write since the last answer, and the data is
  // younger than a minute.
  expect(asked).toHaveLength(2);
  await look(false);
  await act(async () => (tellNews(), pass(100)));
  expect(asked).toHaveLength(2);
  await look(true);
  expect(asked).toHaveLength(3);
  await asked[2]!.answer([]);
  await look(false);
  // 61 s is past the default `staleTime` of a minute, so coming back now refetches without any
  // news.
  await act(() => pass(61_000));
  await look(true);
  expect(asked).toHaveLength(4);
});

test('asks nothing without a path, and again when the workstation changes', async () => {
  const { result, rerender } = show(null);
  expect(result.current).toMatchObject({ data: null, waiting: false });
  // Without a path `refetch` must do nothing, not even set `refreshing`.
  act(() => result.current.refetch());
  expect(result.current.refreshing).toBe(false);
  expect(asked).toHaveLength(0);

  rerender({ path: 'admin/orders' });
  await asked[0]!.answer([{ id: 4 }]);
  // The workstation is part of the query key, so the same path becomes another query.
  await act(() => setWorkstationId(5));
  await waitFor(() => expect(asked).toHaveLength(2));
});
