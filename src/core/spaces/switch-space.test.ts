import { QueryClient, QueryObserver } from '@tanstack/react-query';

import { secureStore } from '@/core/device/secure-store';

import { getWorkstationId, setWorkstationId } from './active-workstation';
import { cambiarEspacio } from './switch-space';

jest.mock('@/core/device/secure-store');

const cache = new QueryClient();
let pasos: string[];
const cambio = {
  espacio: 7,
  userId: 5,
  cache,
  cerrarMenu: () => pasos.push('cerrar'),
  abrir: (id: number) => pasos.push(`abrir ${id}`),
};

beforeEach(async () => {
  jest.restoreAllMocks();
  await setWorkstationId(3);
  pasos = [];
});
afterAll(() => cache.clear());

test('a change goes step by step, and only the list of spaces keeps its data', async () => {
  cache.setQueryData(['workstations', 5], ['list']);
  const enPantalla = new QueryObserver(cache, {
    queryKey: ['feed'],
    queryFn: () => pasos.push(`leer con ${getWorkstationId()}`),
  });
  const soltar = enPantalla.subscribe(() => undefined);
  await enPantalla.refetch();
  pasos = [];

  const cancelar = cache.cancelQueries.bind(cache);
  jest.spyOn(cache, 'cancelQueries').mockImplementation((filtro) => {
    pasos.push(`cancelar con ${getWorkstationId()}`);
    return cancelar(filtro);
  });
  jest.spyOn(secureStore, 'set').mockImplementation(async (clave, valor) => {
    pasos.push(`${clave.replace(/_http.*/, '')} = ${valor}`);
  });

  await cambiarEspacio(cambio);
  soltar();
  expect(pasos).toEqual([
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
  jest.spyOn(secureStore, 'set').mockRejectedValue(new Error('full'));
  await expect(cambiarEspacio(cambio)).rejects.toThrow('full');
  expect(pasos).toEqual([]);
  expect(getWorkstationId()).toBe(3);
});
