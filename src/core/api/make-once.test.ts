import { AxiosError, type AxiosResponse } from 'axios';

import { Decided, makeOnce, savingDraft, setPerson } from './make-once';

const lost = new AxiosError('Network Error', AxiosError.ERR_NETWORK);
const timedOut = new AxiosError('timeout', AxiosError.ECONNABORTED);
const broken = new AxiosError('Broken', undefined, undefined, null, {
  status: 500,
} as AxiosResponse);
const SENT = {
  title: 'Advance',
  amount: 500,
  paid: '2026-03-01',
  lines: [{ piece: 'Chair', count: 2 }],
  notes: null,
  workstation_id: 4,
};
/** The record that the tests send (`SENT`), in the format in which the server stores it. */
const STORED = {
  title: 'Advance',
  amount: '500.00',
  paid: '2026-03-01T00:00:00.000000Z',
  lines: [{ id: 7, piece: 'Chair', count: '2' }],
  notes: '',
};
type Row = typeof STORED & { id: number; created_at: string };

let rows: Row[];
/** The error with which fetching the list fails, if it does. */
let unread: AxiosError | undefined;
const store = (minutesAgo: number, changed?: Partial<Row>): Row => {
  const created_at = new Date(Date.now() - minutesAgo * 60_000).toISOString();
  const row = { ...STORED, id: rows.length + 1, created_at, ...changed };
  rows.push(row);
  return row;
};

type Line = {
  /**
   * The fields that the server changes when storing the record, or false if the request never
   * arrives.
   */
  arrives?: false | Partial<Row>;
  answers?: false | 'too late' | 'with an error';
  lists?: false;
  /** The user's answer to the question about a found record. */
  says?: boolean | null;
  /** A callback that runs while the app asks the user. */
  meanwhile?: () => void;
  newest?: number;
  isCertain?: () => boolean;
  /** The fields that the user has corrected since the last try. */
  corrected?: Partial<Row>;
};

/**
 * Saves a record over the given connection. Resolves to the id that counts as saved, and to the ids
 * that the user was asked about: '?' if the list couldn't be fetched.
 */
async function save(kind: string, line: Line = {}) {
  const { arrives, answers, lists, says, meanwhile, newest, isCertain, corrected } = line;
  const asked: (number | '?')[] = [];
  const failure = answers ? { 'too late': timedOut, 'with an error': broken }[answers] : lost;
  unread = lists === undefined ? undefined : broken;
  const send = async () => {
    // The simulated connection only fails until the user has been asked.
    const isBetter = asked.length > 0;
    const row = (isBetter || arrives !== false) && store(0, { ...corrected, ...(arrives || {}) });
    if (!row || (answers !== undefined && !isBetter)) throw failure;
    return row;
  };
  const saved = await makeOnce<Row>({
    kind,
    sent: { ...SENT, ...corrected },
    make: send,
    list: async () => {
      if (unread) throw unread;
      return rows;
    },
    newest,
    isCertain,
    correct: async (row) => void Object.assign(row, corrected),
    inWords: ({ title, id }) => [title, String(id)],
    ask: async ({ what, isThere }) => {
      asked.push(isThere ? Number(what.split(' ').at(-1)) : '?');
      if (!isThere) meanwhile?.();
      return says ?? null;
    },
  }).catch((reason) => {
    // "Don't save it again" only refers to the earlier content, not to a correction made since.
    if (reason instanceof Decided) expect(reason.isStored).toBe(!!says && !corrected);
    else expect(reason).toBe(failure);
    return undefined;
  });
  return { saved: saved?.id, asked };
}

const MONTH = 30 * 24 * 60;

type Case = Line & {
  /** A record that existed before: its age in minutes, and the fields in which it differs. */
  older?: [minutes: number, changed?: Partial<Row>];
  saved?: number;
  asked?: number;
  /** The number of records afterwards. */
  rows: number;
};

test.each<[string, Case]>([
  ['it arrived', { answers: false, saved: 1, rows: 1 }],
  ['the server failed afterwards', { answers: 'with an error', saved: 1, rows: 1 }],
  ['the server failed before', { answers: 'with an error', arrives: false, rows: 0 }],
  ['it arrived beside an older one', { older: [MONTH], answers: false, saved: 2, rows: 2 }],
  ['it never arrived, an old one says the same', { older: [MONTH], arrives: false, rows: 1 }],
  ['… one that a list has shown', { older: [5], newest: 1, arrives: false, rows: 1 }],
  ['… one that nobody has seen', { older: [5], arrives: false, asked: 1, rows: 1 }],
  ['… and that is it', { older: [5], arrives: false, says: true, saved: 1, asked: 1, rows: 1 }],
  [
    '… and another is meant',
    { older: [5], arrives: false, says: false, saved: 2, asked: 1, rows: 2 },
  ],
  [
    'it never arrived, one with other lines is new',
    { older: [0, { lines: [] }], arrives: false, asked: 1, rows: 1 },
  ],
  [
    'it arrived, and was rewritten',
    { answers: false, arrives: { title: 'ADVANCE' }, asked: 1, rows: 1 },
  ],
  ['something else is new', { older: [0, { title: 'Rest' }], arrives: false, rows: 1 }],
])('not confirmed: %s', async (name, { older, saved, asked, rows: count, ...line }) => {
  rows = [];
  if (older) store(...older);
  expect(await save(name, line)).toEqual({ saved, asked: asked ? [asked] : [] });
  expect(rows).toHaveLength(count);
});

test('two that say the same can both be meant', async () => {
  rows = [];
  expect(await save('payment')).toMatchObject({ saved: 1 });
  // The first payment isn't mistaken for the second one, whose request is lost.
  expect(await save('payment', { arrives: false })).toEqual({ saved: undefined, asked: [] });
  expect(await save('payment')).toEqual({ saved: 2, asked: [] });
});

test('what may stand there is not made again before the person was asked', async () => {
  rows = [];
  const cutOff = { answers: false, lists: false } as const;
  expect(await save('task', cutOff)).toEqual({ saved: undefined, asked: [] });
  expect(await save('task', cutOff)).toEqual({ saved: undefined, asked: ['?'] });
  expect(rows).toHaveLength(1);
  expect(await save('task')).toEqual({ saved: undefined, asked: [1] });
  expect(await save('task', { says: true })).toEqual({ saved: 1, asked: [1] });
  expect(await save('task')).toEqual({ saved: 2, asked: [] });
});

test('nobody is locked out, nor gets a second one in silence, where a list is never read', async () => {
  rows = [];
  const line = { lists: false, answers: 'with an error' } as const;
  expect(await save('vendor', line)).toEqual({ saved: undefined, asked: [] });
  expect(await save('vendor', { lists: false, says: true })).toEqual({
    saved: undefined,
    asked: ['?'],
  });
  // After "Don't save it again", the app still asks about the same record.
  expect(await save('vendor', { lists: false, says: false })).toEqual({ saved: 2, asked: ['?'] });
});

test('what a slow server is still at work on isn’t sent again in silence', async () => {
  rows = [];
  await save('estimate', { answers: 'too late', arrives: false });
  expect(await save('estimate')).toEqual({ saved: undefined, asked: ['?'] });
  store(0);
  expect(await save('estimate', { says: true })).toEqual({ saved: 1, asked: [1] });

  await save('estimate', { answers: 'too late', arrives: false });
  const late = { says: false, meanwhile: () => store(0) };
  expect(await save('estimate', late)).toEqual({ saved: 3, asked: ['?', 2] });
});

test('what a colleague may have saved just now passes for nobody else’s', async () => {
  rows = [];
  const line = { answers: false, isCertain: () => false } as const;
  expect(await save('payment of 7', { ...line, says: true })).toEqual({ saved: 1, asked: [1] });
});

test('a corrected one is known for what was sent before, and gets the correction', async () => {
  rows = [];
  const corrected = { title: 'Deposit', amount: '550.00', paid: '2026-03-02', lines: [] };
  const draft = {};
  const saveForm = (line: Line) => savingDraft(draft, () => save('note', line));
  await saveForm({ answers: false, lists: false });
  expect(await saveForm({ corrected, says: true })).toEqual({ saved: 1, asked: [1] });
  expect(rows).toEqual([expect.objectContaining(corrected)]);
  await saveForm({ answers: false, lists: false });
  expect(await saveForm({ corrected, says: false })).toEqual({ saved: 3, asked: [2] });
});

test('what was written over an unconfirmed one stays unsaved after "Don’t save it again"', async () => {
  rows = [];
  const draft = {};
  const line = { answers: false, lists: false, says: true } as const;
  await savingDraft(draft, () => save('remark', line));
  const corrected = { title: 'Rest' };
  const saveRest = () => savingDraft(draft, () => save('remark', { ...line, corrected }));
  expect(await saveRest()).toEqual({ saved: undefined, asked: ['?'] });
  expect(rows).toHaveLength(1);
  // The next save sends the corrected record, without another question.
  expect(await saveRest()).toEqual({ saved: undefined, asked: [] });
  expect(rows).toHaveLength(2);
});

test.each<[string, Line, Line, { saved?: number; asked: unknown[] }]>([
  ['is saved beside it', { answers: false, lists: false }, {}, { saved: 2, asked: [] }],
  ['doesn’t wait for it', { answers: 'too late', arrives: false }, {}, { saved: 1, asked: [] }],
  ['isn’t mistaken for it', { answers: false, lists: false }, { arrives: false }, { asked: [] }],
])('after an unconfirmed record was given up, another %s', async (kind, first, second, end) => {
  rows = [];
  await savingDraft({}, () => save(kind, first));
  const other = { ...second, corrected: { amount: '80.00' }, says: true };
  expect(await savingDraft({}, () => save(kind, other))).toEqual(end);
  if (first.arrives !== false) expect(rows[0]).toMatchObject(STORED);
  // The app still asks if the first record is entered again.
  expect((await savingDraft({}, () => save(kind))).asked).toHaveLength(1);
});

test('nobody is asked about what somebody else has sent from the same phone', async () => {
  rows = [];
  await save('order', { answers: false, lists: false });
  setPerson(2);
  expect(await save('order')).toEqual({ saved: 2, asked: [] });
  setPerson(undefined);
  expect(await save('order', { says: true })).toEqual({ saved: 1, asked: [1] });
});
