import { AxiosError, type AxiosResponse } from 'axios';

import { Decided } from '@/core/api/make-once';
import { askYesOrNo } from '@/core/device/dialogs';

import { sendMoneyOnce } from './money-once';
import { fetchWalletMe, sendMoney } from './wallet-api';

jest.mock('./wallet-api');
jest.mock('@/core/device/dialogs');

const lost = new AxiosError('Network Error', AxiosError.ERR_NETWORK);
const timedOut = new AxiosError('timeout', AxiosError.ECONNABORTED);
const broken = new AxiosError('Broken', undefined, undefined, null, {
  status: 500,
} as AxiosResponse);

let balance: number;
let sent: number;

/**
 * How the simulated network handles a transfer. `fails` is the error that the app gets. `arrives` tells
 * when the server carries out the transfer: at once if left out, afterwards if "late", never if false.
 */
type Line = {
  fails?: AxiosError;
  arrives?: false | 'late';
  /** Which requests for the balance fail: all, or all but the first. */
  unread?: 'all' | 'later';
  meanwhile?: number;
};

/** Sends 20 dollars over the simulated network. Resolves to the error, or to null after a success. */
async function send(toPersonId: number, line: Line = {}) {
  const move = () => {
    balance -= 20;
    sent++;
  };
  let isRead = false;
  jest.mocked(fetchWalletMe).mockImplementation(async () => {
    if (line.unread === 'all' || (isRead && line.unread)) throw lost;
    isRead = true;
    return { contactWallet: { balance }, workOrders: [], payoutBills: [], payoutAvailable: true };
  });
  jest.mocked(sendMoney).mockImplementation(async () => {
    if (line.arrives === undefined) move();
    balance += line.meanwhile ?? 0;
    if (line.fails) throw line.fails;
  });
  const transfer = { fromPersonId: 1, toPersonId, amount: 20, description: '' };
  const failure = await sendMoneyOnce(transfer, 'Owen').then(
    () => null,
    (reason: unknown) => reason,
  );
  if (line.arrives === 'late') move();
  return failure;
}

beforeEach(() => {
  balance = 150;
  sent = 0;
  jest.mocked(askYesOrNo).mockReset();
});

type Again = { says?: boolean; sent: number };

test.each<[string, Line, isDone: boolean, Again | null]>([
  ['it arrived', { fails: lost }, true, null],
  ['the server failed afterwards', { fails: broken }, true, null],
  ['the server failed before', { fails: broken, arrives: false }, false, { sent: 1 }],
  ['it never arrived', { fails: lost, arrives: false }, false, { sent: 1 }],
  ['there is no connection', { fails: lost, unread: 'all' }, false, { sent: 1 }],
  [
    'the server is still at it',
    { fails: timedOut, arrives: 'late' },
    false,
    { says: true, sent: 1 },
  ],
  ['nobody can look', { fails: lost, unread: 'later' }, false, { says: true, sent: 1 }],
  ['other money came, too', { fails: lost, meanwhile: 300 }, false, { says: false, sent: 2 }],
])('money whose transfer is not confirmed: %s', async (name, line, isDone, again) => {
  const colleague = name.length;
  expect(await send(colleague, line)).toBe(isDone ? null : line.fails);
  if (!again) return expect(sent).toBe(1);

  // A second attempt sends money only if the first certainly failed, or if the user says that it did.
  jest.mocked(askYesOrNo).mockResolvedValue(again.says ?? null);
  const failure = await send(colleague);
  expect(failure instanceof Decided ? failure.isStored : true).toBe(true);
  expect(askYesOrNo).toHaveBeenCalledTimes(again.says === undefined ? 0 : 1);
  expect(sent).toBe(again.sent);
});

test('two equal transfers can both be meant', async () => {
  expect([await send(90), await send(90)]).toEqual([null, null]);
  expect(await send(90, { fails: lost, arrives: false })).toBe(lost);
  expect(await send(90)).toBeNull();
  expect(sent).toBe(3);
});

test('a transfer to one colleague is not mistaken for a lost one to another', async () => {
  const [owen, theo] = [91, 92];
  await send(owen, { fails: lost, arrives: false });
  await send(theo);
  jest.mocked(askYesOrNo).mockResolvedValue(false);
  await send(owen);
  expect(askYesOrNo).toHaveBeenCalledWith(expect.objectContaining({ no: 'No, save it' }));

  // The timed-out transfer to Owen arrives late, just as the one to Theo fails. The lower balance must
  // not count as proof of Theo's.
  await send(owen, { fails: timedOut, arrives: false });
  expect(await send(theo, { fails: lost, arrives: false, meanwhile: -20 })).toBe(lost);
});
