/*
 * Requests payouts and money so that an unconfirmed attempt is looked up in the wallet before it
 * is repeated. Both functions describe their request to a shared helper: how to make it, how to
 * list what exists, and how to word it for the person. The listed rows are brought into the form
 * of the sent values so that the two can be compared. When the outcome stays open, the helper
 * turns the failure into words that fit what the wallet showed.
 */
import { mayBeDone } from '@/core/api/errors';
import { makeOnce, type Made, type Making } from '@/core/api/make-once';
import { askYesOrNo } from '@/core/device/dialogs';
import { recordIn } from '@/corvane/kit/data/created-record';
import { cents } from '@/corvane/kit/format/cents';
import { formatMoney } from '@/corvane/kit/format/money';
import { formatCallTime } from '@/corvane/kit/format/time-labels';

import { LostAnswer, notDone, NOT_KNOWN } from './lost-answer';
import {
  fetchWalletMe,
  fetchWalletRequests,
  requestMoney,
  requestPayout,
  type Ask,
} from './wallet-api';
import { payerOf, requestPersonName } from './wallet-people';
import type { PayoutBill } from './wallet-records';

type Payout = Made & { amount: number };

/** Asks for a payout. `known` are those that the member has seen: none of them can be this one. */
export const payOutOnce = (amount: number, known: PayoutBill[]): Promise<unknown> =>
  makeOrFind<Payout>({
    kind: 'payout',
    sent: { amount },
    newest: Math.max(0, ...known.map(({ id }) => id)),
    make: async () => recordIn<Payout>(await requestPayout(amount)),
    // The amounts lose their sign and are rounded through cents, so a bill of -12.5 is listed as
    // 12.5, like the amount sent.
    list: async () =>
      (await fetchWalletMe()).payoutBills.map((bill) => ({
        ...bill,
        amount: Math.abs(cents(bill.amount)) / 100,
      })),
    inWords: (bill) => [formatMoney(bill.amount), formatCallTime(bill.created_at)],
    missing: 'there is no new payout in your wallet',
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
    // The payer's id is put under the name that the sent values use, and the payer's name is added
    // for the question to the person.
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
    missing: 'you have no such request',
  });

/** Makes what the wallet lists afterwards, or finds it there when the server doesn't confirm it. */
async function makeOrFind<Row extends Made>({
  missing,
  ...making
}: Omit<Making<Row>, 'ask'> & { missing: string }): Promise<Row> {
  // True only while the latest reading of the wallet succeeded and no question about it was left
  // open. Only then may the person be told that nothing is there.
  let isMissing = false;
  const list = async () => {
    // Reset before reading, so that a failed reading doesn't leave the result of an earlier one.
    isMissing = false;
    const rows = await making.list();
    isMissing = true;
    return rows;
  };
  const ask = async (found: string) => {
    const isIt = await askYesOrNo({
      title: 'Did it go through?',
      message: `The server didn’t confirm it, and this is in your wallet now:\n\n${found}\n\nIs it what you are sending?`,
      yes: 'Yes, this is it',
      no: 'No, send another',
    });
    // Null is neither yes nor no: the found entry may be the one, so it can't be reported as
    // missing.
    if (isIt === null) isMissing = false;
    return isIt;
  };
  try {
    return await makeOnce({ ...making, list, ask });
  } catch (failure) {
    // A failure that rules out that the request was carried out is passed on unchanged, as there
    // is nothing to look for.
    if (!mayBeDone(failure)) throw failure;
    throw isMissing ? notDone(failure, missing) : new LostAnswer(NOT_KNOWN);
  }
}
