/*
 * Checks which text `spanishMessage` picks for a failure: the Spanish connection hint, the
 * server's message, the error's own or the given fallback.
 */
import { AxiosError } from 'axios';

import { spanishMessage } from './errors';

const answered = (data: object, status = 500) => {
  // A 401 counts as an expired session only if the request carried this header; the server's text
  // is then withheld.
  const config = { headers: { Authorization: 'Bearer a' } };
  return new AxiosError('Request failed', '', config as never, null, { data, status } as never);
};

test.each([
  ['Revisa tu conexión e intenta de nuevo.', new AxiosError('Network Error')],
  ['Intenta de nuevo.', answered({})],
  ['Ya existe.', answered({ message: 'Ya existe.' })],
  ['Intenta de nuevo.', answered({ message: 'Unauthenticated.' }, 401)],
  ['Escribe un título.', new Error('Escribe un título.')],
  ['Intenta de nuevo.', new Error()],
])('a failure reads "%s"', (words, failure) =>
  expect(spanishMessage(failure, 'Intenta de nuevo.')).toBe(words),
);
