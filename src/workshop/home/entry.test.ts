/*
 * Checks `decideEntry` against a table of cases, with plain objects standing in for the two
 * queries. Each row holds a name, the id from the route, the state of the spaces, the state of the
 * workshop and the expected entry.
 */
import { AxiosError } from 'axios';

import { decideEntry } from './entry';

const read = <Datos>(data: Datos) => ({ data, isLoading: false, error: null });
const reading = { data: undefined, isLoading: true, error: null };
/**
 * With a status, the error carries a response that has nothing else. Without one it has no
 * response at all, like a request that never reached the server.
 */
const failed = (status?: number) => ({
  data: undefined,
  isLoading: false,
  error: new AxiosError('x', '', undefined, null, status ? ({ status } as never) : undefined),
});
/**
 * Of these, 2 is the user's own workshop, 4 another business and 1 the community, which must be
 * refused.
 */
const spaces = read([
  { id: 1, company_name: 'Velmora' },
  { id: 2, company_name: 'Tapicería' },
  { id: 4, company_name: 'Corvane' },
]);
const workshop = read({ workstation_id: 2, requiere_configuracion: false });

// A 404 counts as an answer, so business 4 opens, whereas a 500 or no response leaves the question
// open and gives 'fallo'. NaN equals no id, not even itself, so it finds no space.
test.each([
  ['the own workshop', 2, spaces, workshop, 'taller'],
  ['another business', 4, spaces, workshop, 'negocio'],
  ['a business of somebody without a workshop', 4, spaces, read(null), 'negocio'],
  ['a business, the workshop being refused', 4, spaces, failed(404), 'negocio'],
  ['a space, the workshop being out of reach', 2, spaces, failed(), 'fallo'],
  ['a space, the server being in trouble', 2, spaces, failed(500), 'fallo'],
  ['a space, the workshop never being asked for', 2, spaces, read(undefined), 'fallo'],
  ['a space while the workshop loads', 2, spaces, reading, 'cargando'],
  ['the community', 1, spaces, workshop, 'sin acceso'],
  ['no number', NaN, spaces, workshop, 'sin acceso'],
  ['a list that loads', 2, reading, workshop, 'cargando'],
  ['a list that failed', 2, failed(500), workshop, 'fallo'],
] as const)('%s', (_, id, lista, propio, entrada) =>
  expect(decideEntry(id, lista, propio)).toBe(entrada),
);
