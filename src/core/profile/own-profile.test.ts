/*
 * Checks how the own profile is put together when the server has it and when it must be built from
 * other answers. Each case fills `answers`, and a fake server looks up every request there by
 * path. `summaryOnly` is the result when nothing but the summary contributes, and the directory
 * case overrides single fields of it.
 */
import { answerWith } from '@/core/api/testing';

import { perfil } from './own-profile';

/** The response for each path: a body, or an error status. */
let answers: Record<string, object | number> = {};
let asked: string[] = [];
answerWith(({ url }) => {
  asked.push(url!);
  const answer = answers[url!];
  // A number goes back as it is, to stand for an error status. A body is wrapped in `data`.
  return typeof answer === 'number' ? answer : { data: answer };
});

const resumen = { avatar_url: 'yo.jpg', city: 'León', specialty: 'Sofás' };
const summaryOnly = {
  verificado: false,
  avatar: 'yo.jpg',
  cover: null,
  city: 'León',
  country: null,
  specialty: 'Sofás',
  lat: null,
  lng: null,
};

test.each<[string, typeof answers, object]>([
  ['as the server keeps it', { '/taller/perfil': { city: 'Lima' } }, { city: 'Lima' }],
  [
    'from the summary alone',
    { '/taller/perfil': 404, '/velmora/me/profile': resumen },
    summaryOnly,
  ],
  [
    'without an entry in the directory',
    {
      '/taller/perfil': 404,
      '/velmora/me/profile': { ...resumen, slug: 'ana' },
      '/directory/ana': 404,
    },
    summaryOnly,
  ],
  [
    'from the directory first',
    {
      '/taller/perfil': 404,
      '/velmora/me/profile': { ...resumen, slug: 'ana' },
      '/directory/ana': {
        verificado: true,
        ciudad: 'Lima',
        especialidades: ['Sillas', 'Autos'],
        lat: 0,
      },
    },
    { ...summaryOnly, verificado: true, city: 'Lima', specialty: 'Sillas, Autos', lat: 0 },
  ],
])('the own profile %s', async (_, given, expected) => {
  answers = given;
  expect(await perfil.ver()).toEqual(expected);
});

test('any other failure ends the reading', async () => {
  answers = { '/taller/perfil': 500 };
  // The earlier cases also add to this list, so it is emptied before the paths are compared.
  asked = [];
  await expect(perfil.ver()).rejects.toThrow('refused');
  expect(asked).toEqual(['/taller/perfil']);
});
