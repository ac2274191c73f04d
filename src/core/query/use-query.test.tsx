/*
 * Checks when queries are read again, by age or after a write, and how cached records are changed
 * in place. Hooks run against the real `queryClient`, with fake timers and a switch for whether
 * the screen is in front. `show` opens a screen and counts its reads, and `tellNews` plays the
 * part of a write.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import { tellNews } from '@/core/api/news';

import { putFirst, putRecord } from './put-record';
import { queryClient } from './query-client';
import { useQuery } from './use-query';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names start with `mock`. The switch is shared by all hooks, but each sees a change only when it
 * renders again.
 */
let mockInFront = true;
jest.mock('@/core/navigation/use-in-front', () => ({ useInFront: () => mockInFront }));

type News = 'later' | 'elsewhere' | 'elsewhere later' | 'never';

// Fake timers also replace `Date`, so advancing them makes cached data older.
beforeEach(() => jest.useFakeTimers());
afterEach(() => queryClient.clear());

const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

/**
 * `news` is part of the key, so two calls with the same value share one cached query, while each
 * counts its own reads.
 */
async function show(news?: News) {
  const read = jest.fn(async () => [{ id: 1 }]);
  const { rerender } = renderHook(
    () => useQuery({ queryKey: ['list', news], queryFn: read, meta: { news } }),
    {
      wrapper: ({ children }) => (
        <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
      ),
    },
  );
  const look = async (inFront: boolean) => {
    mockInFront = inFront;
    rerender({});
    await pass(0);
  };
  await look(true);
  return { read, look };
}

// At 20 s a second screen uses the cached data. At 31 s the first one returns without a read, as
// the data isn't stale until 60 s, but a newly opened screen reads, as 31 s is over the 30 s limit
// for mounting.
test('after 30 s, data is refetched for a screen that opens, not for one that is returned to', async () => {
  const first = await show();
  await first.look(false);
  await pass(20_000);
  expect((await show()).read).toHaveBeenCalledTimes(0);
  await pass(11_000);
  await first.look(true);
  expect(first.read).toHaveBeenCalledTimes(1);
  expect((await show()).read).toHaveBeenCalledTimes(1);
});

// `reads` holds the total after the write and again after leaving and returning. The first load
// counts as 1, so [1, 2] means that the write's refetch waited for the return.
test.each<[string, { news?: News; elsewhere?: boolean; covered: boolean; reads: number[] }]>([
  ['what is looked at is read at once', { covered: false, reads: [2, 2] }],
  ['what is covered is read when one comes back', { covered: true, reads: [1, 2] }],
  ['some of it always waits for that', { news: 'later', covered: false, reads: [1, 2] }],
  ['a long list stays', { news: 'elsewhere', covered: true, reads: [1, 1] }],
  ['unless others did it', { news: 'elsewhere', elsewhere: true, covered: true, reads: [1, 2] }],
  [
    'and not under somebody’s finger',
    { news: 'elsewhere later', elsewhere: true, covered: false, reads: [1, 2] },
  ],
  ['some only grow old', { news: 'never', elsewhere: true, covered: false, reads: [1, 1] }],
])('after a write: %s', async (_, { news, elsewhere, covered, reads }) => {
  const { read, look } = await show(news);
  await look(!covered);
  tellNews(elsewhere);
  await pass(100);
  expect(read).toHaveBeenCalledTimes(reads[0]!);
  await look(false);
  await look(true);
  expect(read).toHaveBeenCalledTimes(reads[1]!);
});

// The data is 59 s old at the first return and 61 s old at the second, so only the second passes
// the stale time of one minute.
test('without a write, coming back asks after a minute', async () => {
  const { read, look } = await show();
  for (const [away, reads] of [
    [59_000, 1],
    [2_000, 2],
  ] as const) {
    await look(false);
    await pass(away);
    await look(true);
    expect(read).toHaveBeenCalledTimes(reads);
  }
});

// Each row gives a key, the data before, the data after renaming record 2, and the data after then
// removing it. Removal affects lists only: 'alone' keeps its record, and `total` isn't recounted.
// In 'other', record 2 sits inside another record and is left alone.
test('what a write answers shows wherever its record is held, and nowhere else', () => {
  const held: [key: string, before: unknown, after: unknown, gone: unknown][] = [
    ['list', [{ id: 1 }, { id: 2, name: 'B' }], [{ id: 1 }, { id: 2, name: 'C' }], [{ id: 1 }]],
    [
      'page',
      { rows: [{ id: 2 }], total: 1 },
      { rows: [{ id: 2, name: 'C' }], total: 1 },
      { rows: [], total: 1 },
    ],
    [
      'pages',
      { pages: [{ items: [{ id: 2 }] }] },
      { pages: [{ items: [{ id: 2, name: 'C' }] }] },
      { pages: [{ items: [] }] },
    ],
    ['alone', { id: 2 }, { id: 2, name: 'C' }, { id: 2, name: 'C' }],
    [
      'other',
      { id: 1, client: { id: 2 } },
      { id: 1, client: { id: 2 } },
      { id: 1, client: { id: 2 } },
    ],
    ['count', 7, 7, 7],
  ];
  for (const [key, before] of held) queryClient.setQueryData(['things', key], before);
  const now = (column: 2 | 3) =>
    expect(held.map(([key]) => queryClient.getQueryData(['things', key]))).toEqual(
      held.map((one) => one[column]),
    );

  putRecord(['things'], undefined, () => null);
  putRecord(['things'], 2, (row) => ({ ...row, name: 'C' }));
  now(2);
  putRecord(['things'], 2, () => null);
  now(3);
  putFirst(['things', 'list'], { id: 3 });
  expect(queryClient.getQueryData(['things', 'list'])).toEqual([{ id: 3 }, { id: 1 }]);
});

test('what was asked for before a write doesn’t undo it', async () => {
  let arrive!: (rows: object[]) => void;
  const read = () => new Promise<object[]>((resolve) => (arrive = resolve));
  queryClient.setQueryData(['things'], [{ id: 1 }, { id: 2 }]);
  // `staleTime: 0` forces a fetch. With the default of a minute, the data set just above would be
  // returned instead.
  const reading = queryClient.fetchQuery({ queryKey: ['things'], queryFn: read, staleTime: 0 });
  await pass(0);
  putRecord(['things'], 2, () => null);
  arrive([{ id: 1 }, { id: 2 }]);
  await reading;
  // The change is applied again once the fetch has ended, so let that follow-up run before
  // looking.
  await pass(0);
  expect(queryClient.getQueryData(['things'])).toEqual([{ id: 1 }]);
});
