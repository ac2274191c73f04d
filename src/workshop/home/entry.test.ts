import { AxiosError } from 'axios';

import { decidirEntrada } from './entry';

const leida = <Datos>(data: Datos) => ({ data, isLoading: false, error: null });
const leyendo = { data: undefined, isLoading: true, error: null };
const fallida = (status?: number) => ({
  data: undefined,
  isLoading: false,
  error: new AxiosError('x', '', undefined, null, status ? ({ status } as never) : undefined),
});
const espacios = leida([
  { id: 1, company_name: 'Velmora' },
  { id: 2, company_name: 'Tapicería' },
  { id: 4, company_name: 'Corvane' },
]);
const taller = leida({ workstation_id: 2, requiere_configuracion: false });

test.each([
  ['the own workshop', 2, espacios, taller, 'taller'],
  ['another business', 4, espacios, taller, 'negocio'],
  ['a business of somebody without a workshop', 4, espacios, leida(null), 'negocio'],
  ['a business, the workshop being refused', 4, espacios, fallida(404), 'negocio'],
  ['a space, the workshop being out of reach', 2, espacios, fallida(), 'fallo'],
  ['a space, the workshop never being asked for', 2, espacios, leida(undefined), 'fallo'],
  ['a space while the workshop loads', 2, espacios, leyendo, 'cargando'],
  ['the community', 1, espacios, taller, 'sin acceso'],
  ['no number', NaN, espacios, taller, 'sin acceso'],
  ['a list that loads', 2, leyendo, taller, 'cargando'],
  ['a list that failed', 2, fallida(500), taller, 'fallo'],
] as const)('%s', (_, id, lista, propio, entrada) =>
  expect(decidirEntrada(id, lista, propio)).toBe(entrada),
);
