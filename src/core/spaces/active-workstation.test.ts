/*
 * Checks that work begun in one space sends all its requests to that space, even if the user
 * switches before it ends. Each case starts one kind of work that sends several requests.
 */
import { carryOut, deleteRecord } from '@/core/api/carry-out';
import { changeRecord } from '@/core/api/change-record';
import { api } from '@/core/api/client';
import { inTurn } from '@/core/api/in-turn';
import { makeOnce } from '@/core/api/make-once';
import { answerWith } from '@/core/api/testing';

import { setWorkstationId } from './active-workstation';

const read = async () => (await api.get('thing')).data;
const write = (thing: object) => api.post('thing', thing);

test.each<[string, begin: () => Promise<unknown>]>([
  ['a change', () => changeRecord({ name: 'thing', read, write }, { a: 1 }, { a: 0 })],
  [
    'a deed',
    () =>
      carryOut(
        'thing',
        () => write({}),
        () => false,
      ),
  ],
  ['a deletion', () => deleteRecord('thing')],
  [
    'what is new',
    () =>
      makeOnce({
        kind: 'thing',
        sent: { a: 1 },
        make: async () => (await write({ a: 1 })).data,
        list: async () => [await read()],
        inWords: () => [],
        ask: async () => null,
      }),
  ],
  ['what waits its turn', () => Promise.all([inTurn('thing', read), inTurn('thing', read)])],
])('%s stays in its space, also when that isn’t confirmed', async (_, begin) => {
  const spaces: unknown[] = [];
  answerWith(({ method, params, data }) => {
    // Takes the space from the query parameters if the request has them, otherwise from its JSON
    // body.
    spaces.push((params ?? JSON.parse(data)).workstation_id);
    // Reads succeed and writes fail, so a write is never confirmed by its own answer.
    return method === 'get' ? {} : 500;
  });
  await setWorkstationId(4);
  const end = begin().catch(() => undefined);
  // Switches while the work is still under way. Awaiting `end` first would leave nothing to test.
  await setWorkstationId(5);
  await end;
  // With a single request, the next check would say nothing about the later ones.
  expect(spaces.length).toBeGreaterThan(1);
  expect(new Set(spaces)).toEqual(new Set([4]));
});
