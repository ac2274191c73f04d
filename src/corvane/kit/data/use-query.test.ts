import { act, renderHook, waitFor } from '@testing-library/react-native';

import { api } from '@/core/api/client';
import { setWorkstationId } from '@/core/spaces/active-workstation';

import { listOf } from './list-of';
import { useQuery } from './use-query';

/** Requests wait here until the test answers them. */
let asked: {
  path: string;
  params: unknown;
  answer: (body: unknown) => void;
  fail: (e: Error) => void;
}[];

beforeEach(() => {
  asked = [];
  jest
    .spyOn(api, 'get')
    .mockImplementation(
      (path, config) =>
        new Promise((resolve, fail) =>
          asked.push({ path, params: config?.params, answer: (data) => resolve({ data }), fail }),
        ),
    );
});

const show = (path: string | null) =>
  renderHook((props: { path: string | null }) => useQuery(props.path, { page: 1 }, listOf), {
    initialProps: { path },
  });

test('keeps the last good rows beside an error, and shows loading only before the first refetch', async () => {
  const { result } = show('admin/orders');
  expect(result.current).toMatchObject({ data: null, loading: true });
  await act(async () => asked[0]!.answer({ data: { data: [{ id: 1 }] } }));
  expect(result.current).toMatchObject({ data: [{ id: 1 }], loading: false });

  act(() => result.current.refetch());
  expect(result.current).toMatchObject({ data: [{ id: 1 }], loading: false, refreshing: true });
  await act(async () => asked[1]!.fail(new Error('Network Error')));
  expect(result.current).toMatchObject({
    data: [{ id: 1 }],
    error: 'Network Error',
    refreshing: false,
  });
});

test('an answer that was overtaken changes nothing', async () => {
  const { result, rerender } = show('admin/a');
  rerender({ path: 'admin/b' });
  await act(async () => asked[1]!.answer([{ id: 'b' }]));
  await act(async () => asked[0]!.answer([{ id: 'a' }]));
  expect(result.current.data).toEqual([{ id: 'b' }]);
});

test('asks nothing without a path, and again when the workstation changes', async () => {
  const { result, rerender } = show(null);
  expect(result.current).toMatchObject({ data: null, loading: false });
  act(() => result.current.refetch());
  expect(result.current.refreshing).toBe(false);
  expect(asked).toHaveLength(0);

  rerender({ path: 'admin/orders' });
  await act(async () => asked[0]!.answer([{ id: 4 }]));
  await act(() => setWorkstationId(5));
  await waitFor(() => expect(asked).toHaveLength(2));
});
