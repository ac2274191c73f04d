/*
 * Tests sending against a fake server, where `stored` holds its lines and `fate` decides how the
 * next send ends. All texts are the same, so a send can't be recognised by its words alone: the
 * line's id must be above those known before, and no other send may have taken it.
 */
import { AxiosError } from 'axios';

import { queryClient } from '@/core/query/query-client';

import { linesOfSent, sendOnce, type Lines } from './send-once';

type Line = { id: number; text: string };
const WORDS = { text: 'Hola' };

const lost = new AxiosError('Network Error', AxiosError.ERR_NETWORK);
let stored: Line[];
/** Whether the next send succeeds, is stored without a response, or never reaches the server. */
let fate: 'answered' | 'answer lost' | 'text lost';

const lines: Lines<Line, Line[]> = {
  title: '',
  key: [],
  // A copy, because `send` pushes into `stored`; a shared array would let the cached list grow by
  // itself.
  read: async () => [...stored],
  linesOf: (page) => page,
  withLine: (page, line) => [...page, line],
  isIt: (line, { text }) => line.text === text,
  send: async ({ text }) => {
    const line = { id: stored.length + 1, text };
    if (fate !== 'text lost') stored.push(line);
    if (fate !== 'answered') throw lost;
    return line;
  },
};

/**
 * Returns a failure as a value, so that a test can compare it with `lost`.
 */
const send = async (id: string, what: typeof fate) => {
  fate = what;
  return sendOnce(lines, id, WORDS).catch((failure) => failure);
};

/** The ids of those given sends that `linesOfSent` matches to a stored line. */
const found = (...ids: string[]) => [
  ...linesOfSent(
    lines,
    ids.map((id) => ({ id, content: WORDS })),
    stored,
  ).keys(),
];

beforeEach(() => {
  // The module remembers earlier sends by query key, so each test has a key of its own.
  lines.key = [expect.getState().currentTestName];
  stored = [{ id: 1, text: 'Hola' }];
  // With a cached list, `sendOnce` learns the highest known id, 1, without calling `read`.
  queryClient.setQueryData(lines.key, [...stored]);
});
afterEach(() => queryClient.clear());

test('the same words sent twice are there twice, whatever gets lost on the way', async () => {
  expect(await send('a', 'answer lost')).toEqual({ id: 2, text: 'Hola' });
  expect(await send('b', 'text lost')).toBe(lost);
  expect(await send('c', 'answered')).toEqual({ id: 3, text: 'Hola' });
  expect(found('b')).toEqual([]);
  expect(await send('b', 'answered')).toEqual({ id: 4, text: 'Hola' });
  expect(queryClient.getQueryData(lines.key)).toEqual(stored);
});

test('a lost message that could not be looked up at once is found before a retry', async () => {
  const read = jest.spyOn(lines, 'read').mockRejectedValueOnce(lost).mockRejectedValueOnce(lost);
  expect(await send('d', 'answer lost')).toBe(lost);
  expect(await send('e', 'text lost')).toBe(lost);
  expect(found('d', 'e')).toEqual(['d']);
  expect(await send('d', 'answered')).toEqual({ id: 2, text: 'Hola' });
  expect(stored).toHaveLength(2);
  expect(read).toHaveBeenCalledTimes(3);
});

test('a message that is sent before the list has loaded is found before a retry', async () => {
  queryClient.clear();
  jest.spyOn(lines, 'read').mockRejectedValueOnce(lost);
  expect(await send('f', 'answer lost')).toBe(lost);
  expect(await send('f', 'answer lost')).toEqual({ id: 2, text: 'Hola' });
  expect(stored).toHaveLength(2);
});
