import { OddAnswer, recordIn } from '@/core/api/answers';
import type { Made } from '@/core/api/make-once';
import { thisSpace } from '@/core/spaces/active-workstation';
import { createOnce } from '@/corvane/kit/data/create-once';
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

type Payout = Made & { amount: number };

/** Asks for a payout. `known` are those that the member has seen: none of them can be this one. */
export function payOutOnce(amount: number, known: PayoutBill[]): Promise<unknown> {
  const space = thisSpace();
  return createOnce<Payout>({
    kind: 'payout',
    sent: { amount },
    newest: Math.max(0, ...known.map(({ id }) => id)),
    make: async () => recordIn<Payout>(await requestPayout(amount, space)),
    list: async () =>
      (await fetchWalletMe()).payoutBills.map((bill) => ({
        ...bill,
        amount: Math.abs(cents(bill.amount)) / 100,
      })),
    inWords: (bill) => [formatMoney(bill.amount), formatCallTime(bill.created_at)],
  });
}

type Request = Made & {
  from_person_id?: number;
  amount: number;
  note?: string | null;
  asked?: string;
};

export function requestMoneyOnce(ask: Ask): Promise<unknown> {
  const space = thisSpace();
  return createOnce<Request>({
    kind: 'money request',
    sent: { from_person_id: ask.fromPersonId, amount: ask.amount, note: ask.note },
    make: async () => recordIn<Request>(await requestMoney(ask, space)),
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
  });
}

/**
 * Sends money to a colleague, whom `name` names. No list has transfers: only the balance tells whether one
 * went through, as long as nothing else changes it.
 */
export function sendMoneyOnce(transfer: Transfer, name: string): Promise<unknown> {
  const { toPersonId, amount } = transfer;
  const space = thisSpace();
  let before: number | undefined;
  return createOnce<Made & { amount: number }>({
    kind: `transfer to ${toPersonId}`,
    sent: { amount },
    make: async () => {
      before = await readBalance().catch(() => undefined);
      await sendMoney(transfer, space);
      return { amount };
    },
    list: async () => {
      const now = await readBalance();
      if (now === before) return [];
      if (before === undefined || now !== before - cents(amount)) throw new OddAnswer();
      return [{ id: Date.now(), amount, created_at: new Date().toISOString() }];
    },
    inWords: () => [formatMoney(amount), name],
  });
}

const readBalance = async () => cents((await fetchWalletMe()).contactWallet?.balance);
