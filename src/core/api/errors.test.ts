import { AxiosError } from 'axios';

import { spanishMessage } from './errors';

const answered = (data: object) =>
  new AxiosError('Request failed with status code 500', '', undefined, null, { data } as never);

test.each([
  ['Revisa tu conexión e intenta de nuevo.', new AxiosError('Network Error')],
  ['Intenta de nuevo.', answered({})],
  ['Ya existe.', answered({ message: 'Ya existe.' })],
  ['Escribe un título.', new Error('Escribe un título.')],
  ['Intenta de nuevo.', new Error()],
])('a failure reads "%s"', (words, failure) =>
  expect(spanishMessage(failure, 'Intenta de nuevo.')).toBe(words),
);
