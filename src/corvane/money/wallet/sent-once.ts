import { isUnanswered } from '@/core/api/errors';
import { makeOnce, type Made, type Making } from '@/core/api/make-once';
import { askYesOrNo, showAlert } from '@/core/device/dialogs';
import { recordIn } from '@/corvane/kit/data/created-record';
import { cents } from '@/corvane/kit/format/cents';
import { formatMoney } from '@/corvane/kit/format/money';
import { formatCallTime } from '@/corvane/kit/format/time-labels';

import {
  fetchWalletMe,
  fetchWalletRequests,
  requestMoney,
  requestPayout,
  sendMoney,
  type Ask,
  type Transfer,
} from './wallet-api';
import { payerOf, requestPersonName } from './wallet-people';
import type { PayoutBill } from './wallet-records';

/*
 * Money that was sent may have moved although no answer came. So the wallet is read again before the
 * person is offered another try, and nothing is ever sent a second time without them.
 */

/** No answer came. Its words tell what the wallet says about it. */
export class LostAnswer extends Error {}

const NOT_KNOWN =
  'The server didn’t answer, and the wallet can’t be read right now to see whether it went through. If you try again, we look there first.';

type Payout = Made & { amount: number };

/** Asks for a payout. `known` are those that the member has seen: none of them can be this one. */
export const payOutOnce = (amount: number, known: PayoutBill[]): Promise<unknown> =>
  makeOrFind<Payout>({
    kind: 'payout',
    sent: { amount },
    newest: Math.max(0, ...known.map(({ id }) => id)),
    make: async () => recordIn<Payout>(await requestPayout(amount)),
    list: async () =>
      (await fetchWalletMe()).payoutBills.map((bill) => ({
        ...bill,
        amount: Math.abs(cents(bill.amount)) / 100,
      })),
    inWords: (bill) => [formatMoney(bill.amount), formatCallTime(bill.created_at)],
    missing: 'The server didn’t answer, and there is no new payout in your wallet.',
  });

type Request = Made & {
  from_person_id?: number;
  amount: number;
  note?: string | null;
  asked?: string;
};

export const requestMoneyOnce = (ask: Ask): Promise<unknown> =>
  makeOrFind<Request>({
    kind: 'money request',
    sent: { from_person_id: ask.fromPersonId, amount: ask.amount, note: ask.note },
    make: async () => recordIn<Request>(await requestMoney(ask)),
    list: async () =>
      (await fetchWalletRequests()).outgoing.map((request) => ({
        ...request,
        from_person_id: payerOf(request)?.id,
        asked: requestPersonName(payerOf(request)),
        amount: cents(request.amount) / 100,
      })),
    inWords: ({ amount, asked, note, created_at }) => [
      formatMoney(amount),
      asked,
      note,
      formatCallTime(created_at),
    ],
    missing: 'The server didn’t answer, and you have no such request.',
  });

/** Makes what the wallet lists afterwards, or finds it there when no answer comes. */
async function makeOrFind<Row extends Made>({
  missing,
  ...making
}: Omit<Making<Row>, 'ask'> & { missing: string }): Promise<Row> {
  let isMissing = false;
  const list = async () => {
    isMissing = false;
    const rows = await making.list();
    isMissing = true;
    return rows;
  };
  const ask = async (found: string) => {
    const isIt = await askYesOrNo({
      title: 'Did it go through?',
      message: `The server’s answer got lost, and this is in your wallet now:\n\n${found}\n\nIs it what you are sending?`,
      yes: 'Yes, this is it',
      no: 'No, send another',
    });
    if (isIt === null) isMissing = false;
    return isIt;
  };
  try {
    return await makeOnce({ ...making, list, ask });
  } catch (failure) {
    if (!isUnanswered(failure)) throw failure;
    throw new LostAnswer(isMissing ? `${missing} You can try again.` : NOT_KNOWN);
  }
}

/** A transfer that was never answered, and the balance from before it, in cents. */
type Unanswered = Pick<Transfer, 'fromPersonId' | 'toPersonId' | 'amount'> & { balance: number };

let unanswered: Unanswered | undefined;
let last: Promise<void> = Promise.resolve();

/**
 * Sends money to a colleague. No list has transfers: only the balance tells whether one went through.
 * So it is read before each, and they wait for each other.
 */
export function sendMoneyOnce(transfer: Transfer): Promise<void> {
  const sent = last.then(() => sendAndCompare(transfer));
  last = sent.catch(() => undefined);
  return sent;
}

async function sendAndCompare(transfer: Transfer): Promise<void> {
  const amount = cents(transfer.amount);
  const { fromPersonId, toPersonId } = transfer;
  const balance = await readBalance().catch((failure) => {
    if (!isUnanswered(failure)) throw failure;
    throw new LostAnswer('The server can’t be reached. Nothing was sent.');
  });
  const earlier =
    unanswered?.fromPersonId === fromPersonId &&
    unanswered.toPersonId === toPersonId &&
    unanswered.amount === amount
      ? unanswered
      : undefined;
  if (earlier && earlier.balance !== balance) {
    const wentThrough = await askAboutEarlier(earlier, balance);
    if (wentThrough === null) throw new LostAnswer('Nothing was sent.');
    unanswered = undefined;
    if (wentThrough) return;
  }

  try {
    await sendMoney(transfer);
    if (earlier) unanswered = undefined;
  } catch (failure) {
    if (!isUnanswered(failure)) throw failure;
    unanswered = { fromPersonId, toPersonId, amount, balance };
    const now = await readBalance().catch(() => undefined);
    if (now === undefined) throw new LostAnswer(NOT_KNOWN);
    if (now === balance) {
      throw new LostAnswer(
        `The server didn’t answer, and your balance is still ${dollars(now)}: nothing was sent. You can try again.`,
      );
    }
    if (now !== balance - amount) {
      throw new LostAnswer(
        `The server didn’t answer. Your balance was ${dollars(balance)} and is ${dollars(now)} now: ask whether the money arrived before you send it again.`,
      );
    }
    unanswered = undefined;
    showAlert(
      'Money sent',
      `The server’s answer got lost, but ${dollars(amount)} left your wallet. Your balance is ${dollars(now)} now.`,
    );
  }
}

const askAboutEarlier = ({ amount, balance }: Unanswered, now: number) =>
  askYesOrNo({
    title: 'Did it go through?',
    message: `You sent this person ${dollars(amount)} before, and the server’s answer got lost. Your balance was ${dollars(balance)} then and is ${dollars(now)} now.`,
    yes: 'Yes, it was sent',
    no: 'No, send it now',
  });

const readBalance = async () => cents((await fetchWalletMe()).contactWallet?.balance);

const dollars = (amount: number) => formatMoney(amount / 100);
