/*
 * Checks what `sendMoneyOnce` tells the person, and how often money moves, when a transfer's
 * answer is lost, late or an error. A simulated wallet stands behind the mocked API: `send` sets
 * up the line's behaviour, makes one transfer and returns the message of its failure. Some cases
 * then repeat the transfer to see whether the earlier one is remembered.
 */
import { AxiosError, type AxiosResponse } from 'axios';

import { askYesOrNo } from '@/core/device/dialogs';

import { sendMoneyOnce } from './send-money-once';
import { fetchWalletMe, sendMoney } from './wallet-api';

jest.mock('./wallet-api');
jest.mock('@/core/device/dialogs');

/**
 * `lost` and `timedOut` carry no response, while `broken` is an answer with status 500.
 */
const lost = new AxiosError('Network Error', AxiosError.ERR_NETWORK);
const timedOut = new AxiosError('timeout', AxiosError.ECONNABORTED);
const broken = new AxiosError('Broken', undefined, undefined, null, {
  status: 500,
} as AxiosResponse);

/**
 * In dollars, as the API gives it; the tested code converts it to cents.
 */
let balance: number;
/**
 * Counts the transfers that moved money, not the attempts.
 */
let sent: number;
/** What the line does to a transfer: the server gets it at once, later or never, and is heard or not. */
type Line = {
  arrives?: false | 'late';
  answers?: false | 'too late' | 'with an error';
  reads?: false;
  /**
   * Dollars that reach the wallet during the transfer: 150 - 20 + 300 gives the 430 in the last
   * case.
   */
  meanwhile?: number;
};

/** Sends 20 dollars over such a line. Resolves to what the person is told when it fails. */
async function send(toPersonId: number, line: Line = {}) {
  const move = () => {
    balance -= 20;
    sent++;
  };
  // The first read has to work even on a line that can't be read, because without a starting
  // balance nothing would be sent.
  let isRead = false;
  jest.mocked(fetchWalletMe).mockImplementation(async () => {
    if (isRead && line.reads === false) throw lost;
    isRead = true;
    return { contactWallet: { balance }, workOrders: [], payoutBills: [], payoutAvailable: true };
  });
  jest.mocked(sendMoney).mockImplementation(async () => {
    if (line.arrives === undefined) move();
    balance += line.meanwhile ?? 0;
    if (line.answers === 'with an error') throw broken;
    // "too late" is truthy and becomes the timeout; `false` becomes the lost connection.
    if (line.answers !== undefined) throw line.answers ? timedOut : lost;
  });
  const transfer = { fromPersonId: 1, toPersonId, amount: 20, description: '' };
  const told = await sendMoneyOnce(transfer).then(
    () => null,
    (failure: Error) => failure.message,
  );
  // The money moves after the failure was reported, so the check still saw 150 and the next
  // transfer starts from 130.
  if (line.arrives === 'late') move();
  return told;
}

beforeEach(() => {
  balance = 150;
  sent = 0;
});

test.each<
  [string, Line, told: RegExp | null, again: { says: boolean | null; sent: number } | null]
>([
  ['it arrived', { answers: false }, null, null],
  ['the server failed afterwards', { answers: 'with an error' }, null, null],
  ['the server failed before', { answers: 'with an error', arrives: false }, /^Broken$/, null],
  [
    'the server may still get to it',
    { answers: 'too late', arrives: false },
    /a few minutes before you repeat it/,
    null,
  ],
  ['it never arrived', { answers: false, arrives: false }, /still \$150.00: no money/, null],
  [
    'it arrives late',
    { answers: false, arrives: 'late' },
    /no money has left/,
    { says: true, sent: 1 },
  ],
  [
    'nobody knows, and the person leaves it open',
    { answers: false, reads: false },
    /can’t be read/,
    { says: null, sent: 1 },
  ],
  [
    'other money came, and the person sends it anew',
    { answers: false, meanwhile: 300 },
    /was \$150.00 and is \$430.00 now/,
    { says: false, sent: 2 },
  ],
])('money whose transfer is not confirmed: %s', async (name, line, told, again) => {
  // Unconfirmed transfers outlive a test in the module's map. The names differ in length, so each
  // case gets a colleague of its own.
  const colleague = name.length;
  const message = await send(colleague, line);
  if (told) expect(message).toMatch(told);
  else expect([message, sent]).toEqual([null, 1]);

  // `null` stands for a question left open.
  jest.mocked(askYesOrNo).mockResolvedValue(again?.says ?? null);
  if (!again) return;
  await send(colleague);
  expect(sent).toBe(again.sent);
});

// The third transfer leaves the balance at 110. The fourth finds the same 110, so it goes out
// without a question, and three of the four moved money.
test('two equal transfers can both be meant', async () => {
  expect([await send(90), await send(90)]).toEqual([null, null]);
  expect(await send(90, { answers: false, arrives: false })).toMatch(/no money has left/);
  expect(await send(90)).toBeNull();
  expect(sent).toBe(3);
});
