/*
 * Checks that a search matches part of a client's texts whatever its case or outer spaces, and
 * that a blank one finds everyone.
 */
import { matchingClients, searchable } from './client-search';

const clients = searchable([
  { id: 1, nombre: 'Ángela Núñez', empresa: 'Café Norte', telefonos: ['111', '222'] },
  { id: 2, nombre: 'Bruno Díaz', empresa: null, telefono: '333', emails: ['Bruno@example.com'] },
]);

test.each([
  ['', [1, 2]],
  [' ', [1, 2]],
  ['ÁNGELA ', [1]],
  ['norte', [1]],
  ['222', [1]],
  ['333', [2]],
  ['bruno@EX', [2]],
  ['null', []],
])('%j finds %j', (search, ids) =>
  expect(matchingClients(clients, search).map(({ id }) => id)).toEqual(ids),
);
