/*
 * Checks the order of a space switch's side effects, and that a failed first write leaves the
 * active space alone. The menu and navigation callbacks, the mocks and the query function all push
 * labels to the shared `steps` array, so a single list shows how storage, cache and navigation
 * interleave.
 */
import { QueryClient, QueryObserver } from '@tanstack/react-query';

import { secureStore } from '@/core/device/secure-store';

import { getWorkstationId, setWorkstationId } from './active-workstation';
import { switchSpace } from './switch-space';

const cache = new QueryClient();
let steps: string[];
const change = {
  space: 7,
  userId: 5,
  cache,
  closeMenu: () => steps.push('cerrar'),
  open: (id: number) => steps.push(`abrir ${id}`),
};

beforeEach(async () => {
  // Restored first, because `setWorkstationId` writes through `secureStore.set`, which the
  // previous test left mocked.
  jest.restoreAllMocks();
  await setWorkstationId(3);
  steps = [];
});
afterAll(() => cache.clear());

test('a change goes step by step, and only the list of spaces keeps its data', async () => {
  cache.setQueryData(['workstations', 5], ['list']);
  const onScreen = new QueryObserver(cache, {
    queryKey: ['feed'],
    queryFn: () => steps.push(`leer con ${getWorkstationId()}`),
  });
  const release = onScreen.subscribe(() => undefined);
  await onScreen.refetch();
  steps = [];

  // Bound before the spy replaces the method, so that the mock can still run the real
  // cancellation.
  const cancel = cache.cancelQueries.bind(cache);
  jest.spyOn(cache, 'cancelQueries').mockImplementation((filter) => {
    steps.push(`cancelar con ${getWorkstationId()}`);
    return cancel(filter);
  });
  jest.spyOn(secureStore, 'set').mockImplementation(async (key, value) => {
    steps.push(`${key.replace(/_http.*/, '')} = ${value}`);
  });

  await switchSpace(change);
  release();
  // The reset isn't awaited, yet it starts the refetch at once, so the read precedes `cerrar`.
  expect(steps).toEqual([
    'velmora-workstation-5 = 7',
    'cancelar con 3',
    'workstation_id = 7',
    'leer con 7',
    'cerrar',
    'abrir 7',
  ]);
  expect(cache.getQueryData(['workstations', 5])).toEqual(['list']);
});

test('a choice that cannot be written changes nothing', async () => {
  // The rejected write is the first step, so nothing after it runs.
  jest.spyOn(secureStore, 'set').mockRejectedValue(new Error('full'));
  await expect(switchSpace(change)).rejects.toThrow('full');
  expect(steps).toEqual([]);
  expect(getWorkstationId()).toBe(3);
});
