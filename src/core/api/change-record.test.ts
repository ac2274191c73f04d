/*
 * Runs `changeRecord` against one in-memory record, `server`, which a write replaces as a whole.
 * Tests put failing or interfering `read` and `write` functions into `line`, which overlay those
 * of `onServer` when `change` is called, and then compare the final record and the error, if any.
 */
import { AxiosError, type AxiosResponse } from 'axios';

import { changeRecord, type Stored } from './change-record';

type Contact = { name: string; phone: string; holder: number | null };

const lost = new AxiosError('Network Error', AxiosError.ERR_NETWORK);
const refused = new AxiosError('Refused', undefined, undefined, null, {
  status: 422,
} as AxiosResponse);

const signedOut = new AxiosError('Unauthorized', undefined, undefined, null, {
  status: 401,
} as AxiosResponse);

const known: Contact = { name: 'Ada', phone: '1', holder: null };
let server: Contact;
let line: Partial<Stored<Contact>>;
const change = (changes: Partial<Contact>) =>
  changeRecord({ ...onServer, ...line }, changes, known);

const onServer: Stored<Contact> = {
  name: 'contact 1',
  read: async () => server,
  write: async (contact) => {
    await Promise.resolve();
    server = contact;
  },
};

beforeEach(() => {
  server = known;
  line = {};
});

test('changes of one moment leave each other alone, and what colleagues did', async () => {
  // The phone differs from the one in `known`, so a save built on that copy instead of a fresh
  // read would put '1' back.
  server = { ...known, phone: '2' };
  await Promise.all([change({ name: 'Ada B.' }), change({ holder: 104 })]);
  expect(server).toEqual({ name: 'Ada B.', phone: '2', holder: 104 });
});

test.each([
  ['stays, too', {}, { phone: '2' }],
  ['yields to what they store next', { phone: '3' }, { phone: '3' }],
])('what a colleague stores while a change is on its way %s', async (_, next, stored) => {
  let reads = 0;
  line.read = async () => {
    const now = server;
    // Only the first read triggers the colleague's edit: the save merges into phone '1', while its
    // check read finds '2'. The overwritten '2' is then restored, unless `next` has made the phone
    // '3', which no longer equals the '1' that was sent.
    if (!reads++) server = { ...server, phone: '2' };
    return now;
  };
  // The server stores every write, but its response is lost.
  line.write = async (contact) => {
    await onServer.write(contact);
    server = { ...server, ...next };
    throw lost;
  };
  await change({ name: 'B' });
  expect(server).toEqual({ ...known, name: 'B', ...stored });
});

// A lost write is settled by reading back: 'B' means success, 'Ada' rethrows. A 422 is rethrown
// without that read, and a 401 on the first read stops the save before the write.
test.each<[string, line: Partial<Stored<Contact>>, stored: string, told: Error | undefined]>([
  [
    'only the answer got lost',
    { write: (one) => onServer.write(one).then(fail(lost)) },
    'B',
    undefined,
  ],
  ['it never arrived', { write: fail(lost) }, 'Ada', lost],
  ['it was refused', { write: fail(refused) }, 'Ada', refused],
  ['the newest record can’t be read', { read: fail(lost) }, 'B', undefined],
  ['the session has ended', { read: fail(signedOut) }, 'Ada', signedOut],
])('when %s', async (_, how, stored, told) => {
  line = how;
  expect(await change({ name: 'B' }).catch((failure) => failure)).toBe(told);
  expect(server.name).toBe(stored);
});

function fail(failure: Error) {
  return () => Promise.reject(failure);
}
