/*
 * Feeds malformed answers to the community's readers and checks which are refused and which are
 * repaired.
 */
import { answerWith } from '@/core/api/testing';
import { avisos } from '@/core/notifications/api';

import { fetchDirectory, fetchTapicero } from './directory/api';
import { mensajes } from './messages/api';
import { fetchRanking } from './ranking/api';

/**
 * Each reader is called without arguments, so one test can cover them all.
 */
const READERS: [string, () => Promise<{ data: unknown[] }>][] = [
  ['contacts', mensajes.contactos],
  ['notifications', avisos.listar],
  ['the ranking', fetchRanking],
];

test.each(READERS)('%s: rows are required, and invalid ones are dropped', async (_, read) => {
  // None of these bodies has a list under data; the last has an object there. Each must reject,
  // not pass as an empty list.
  for (const body of ['', null, {}, { data: {}, meta: {} }]) {
    answerWith(() => body);
    await expect(read()).rejects.toThrow();
  }
  // Of three rows only the object survives; null and the string are dropped.
  answerWith(() => ({ data: [null, { id: 1 }, 'x'], meta: { last_page: 1 } }));
  expect((await read()).data).toEqual([{ id: 1 }]);
});

test('members without a name or trades are listed, and an odd answer is an empty list', async () => {
  answerWith(() => ({ data: [null, { id: 1, especialidades: null }] }));
  const nobody = { id: 1, nombre: '', especialidades: [] };
  expect(await fetchDirectory()).toMatchObject({ items: [nobody], total: 0 });
  // Unlike the readers above, the directory accepts a body without rows. A single member without
  // data becomes null.
  answerWith(() => ({}));
  expect(await fetchDirectory()).toMatchObject({ items: [], lastPage: 1 });
  expect(await fetchTapicero('ana')).toBeNull();
  answerWith(() => ({ data: { id: 1 } }));
  expect(await fetchTapicero('ana')).toMatchObject({ ...nobody, portafolio: [] });
});
