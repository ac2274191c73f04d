import { OddAnswer, recordIn } from '@/core/api/answers';
import { httpStatus, isTimeout, isUnanswered } from '@/core/api/errors';
import type { Made } from '@/core/api/make-once';
import { cents } from '@/core/format/cents';
import { inThisSpace } from '@/core/spaces/active-workstation';
import { createOnce } from '@/corvane/kit/data/create-once';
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
import { payerOf } from './wallet-people';
import type { PayoutBill } from './wallet-records';

type Payout = Made & { amount: number };

/** Requests a payout. `known` has the payouts already listed, which can't be the new one. */
export const payOutOnce = (amount: number, known: PayoutBill[]): Promise<unknown> =>
  createOnce<Payout>({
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
  });

type Request = Made & {
  from_person_id?: number;
  amount: number;
  note?: string | null;
};

/** Asks the colleague called `name` for money. */
export const requestMoneyOnce = (ask: Ask, name: string): Promise<unknown> =>
  createOnce<Request>({
    kind: `money request to ${ask.fromPersonId}`,
    sent: { from_person_id: ask.fromPersonId, amount: ask.amount, note: ask.note },
    make: async () => recordIn<Request>(await requestMoney(ask)),
    list: async () =>
      (await fetchWalletRequests()).outgoing
        .map((request) => ({
          ...request,
          from_person_id: payerOf(request)?.id,
          amount: cents(request.amount) / 100,
        }))
        .filter(({ from_person_id: id }) => id == null || Number(id) === Number(ask.fromPersonId)),
    inWords: ({ amount, note, created_at }) => [
      formatMoney(amount),
      name,
      note,
      formatCallTime(created_at),
    ],
  });

/**
 * Sends money to the colleague called `name`. Transfers aren't listed anywhere, so only the balance
 * shows whether one went through, provided nothing else changes it. Without a connection nothing is
 * sent.
 */
export async function sendMoneyOnce(transfer: Transfer, name: string): Promise<unknown> {
  const send = inThisSpace(sendOnce);
  const before = await readBalance().catch((failure) => {
    if (isUnanswered(failure)) throw failure;
  });
  return send(transfer, name, before);
}

/** The last transfer that timed out, and the balance before it. The server may still carry it out. */
let timedOut: { toPersonId: number; before: number | void } | undefined;

function sendOnce(transfer: Transfer, name: string, before: number | void): Promise<unknown> {
  const { toPersonId, amount } = transfer;
  // A lower balance proves this transfer only right after the request, and only if no transfer to
  // another colleague is still pending.
  let canProve = !timedOut || timedOut.before !== before || timedOut.toPersonId === toPersonId;
  return createOnce<Made & { amount: number }>({
    kind: `transfer to ${toPersonId}`,
    sent: { amount },
    make: async () => {
      await sendMoney(transfer).catch((failure) => {
        if (isTimeout(failure) || httpStatus(failure) === 504) timedOut = { toPersonId, before };
        throw failure;
      });
      return { amount };
    },
    list: async () => {
      const expected = canProve && before !== undefined ? before - cents(amount) : undefined;
      canProve = false;
      const now = await readBalance();
      if (now === before) return [];
      if (now !== expected) throw new OddAnswer();
      return [{ id: Date.now(), amount, created_at: new Date().toISOString() }];
    },
    inWords: () => [formatMoney(amount), name],
  });
}

const readBalance = async () => cents((await fetchWalletMe()).contactWallet?.balance);
