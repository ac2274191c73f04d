import { AxiosError, type AxiosResponse } from 'axios';

import { whyNotPublished } from './publish';

const answered = (data: unknown, status = 422) =>
  new AxiosError('refused', undefined, undefined, undefined, { status, data } as AxiosResponse);

const LATER = 'No se pudo publicar. Intenta de nuevo.';
const UNSURE = 'El servidor no respondió. Mira en el feed si ya está antes de intentarlo de nuevo.';

test.each([
  ['La foto es demasiado grande.', answered({ message: 'La foto es demasiado grande.' })],
  [
    'Falta la foto. Muy largo.',
    answered({ message: { image: ['Falta la foto.'], caption: ['Muy largo.'] } }),
  ],
  ['413', answered({ message: 413 })],
  [LATER, answered('<html>')],
  [UNSURE, new AxiosError('Network Error')],
  [UNSURE, answered('<html>Gateway Timeout', 504)],
])('a post was not published: %s', (words, failure) => {
  expect(whyNotPublished(failure)).toBe(words);
});
