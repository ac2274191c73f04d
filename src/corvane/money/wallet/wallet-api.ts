/*
 * Holds the wallet's endpoints: readers that check a response's shape, and calls that fetch, pay
 * out, transfer and request money. The readers are separate from the fetching so that `useQuery`
 * can take them as parsers, and `useMoneyRequests` also runs `readRequests` to see whether an
 * action took effect. Requests are sent with the server's snake_case field names.
 */
import { recordIn, isRecord, OddAnswer, recordsOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';

import type { MoneyRequests, RequestAction, WalletSummary } from './wallet-records';

export const WALLET_PATH = 'admin/wallet/me';
export const TEAM_PATH = 'admin/wallet/team';

/**
 * Reading the list and creating a request share this path, by GET and POST.
 */
export const REQUESTS_PATH = 'admin/wallet/requests';

/** A response without any wallet fields is an error, not an empty wallet. */
export function readWallet(body: unknown): WalletSummary {
  const { contactWallet, workOrders, payoutBills, payoutAvailable } = recordIn(body);
  // An empty list is truthy and a null `contactWallet` isn't undefined, so either is enough to
  // pass. A body with only `payoutAvailable` throws.
  if (contactWallet === undefined && !workOrders && !payoutBills) throw new OddAnswer();
  return {
    contactWallet: isRecord(contactWallet) ? contactWallet : null,
    workOrders: recordsOf(workOrders),
    payoutBills: recordsOf(payoutBills),
    payoutAvailable: payoutAvailable !== false,
  };
}

export function readRequests(body: unknown): MoneyRequests {
  const { incoming, outgoing } = recordIn(body);
  // One list is enough, and two empty ones mean that there are no requests.
  if (!incoming && !outgoing) throw new OddAnswer();
  return { incoming: recordsOf(incoming), outgoing: recordsOf(outgoing) };
}

export const fetchWalletMe = async (): Promise<WalletSummary> =>
  readWallet((await api.get(WALLET_PATH)).data);

export const fetchWalletRequests = async (): Promise<MoneyRequests> =>
  readRequests((await api.get(REQUESTS_PATH)).data);

/*
 * The requests below move money and aren't idempotent. Screens go through `money-once.ts` and
 * `use-money-requests.ts`, which handle a lost response.
 */

export const requestPayout = async (amount: number): Promise<unknown> =>
  (await api.post('admin/wallet/me/request-payout', { amount })).data;

export type Transfer = {
  fromPersonId: number;
  toPersonId: number;
  amount: number;
  description: string;
};

/**
 * `fromPersonId` pays and `toPersonId` receives. An empty description is passed as undefined, not
 * as an empty text.
 */
export async function sendMoney(transfer: Transfer): Promise<void> {
  await api.post('admin/wallet/transfer', {
    from_person_id: transfer.fromPersonId,
    to_person_id: transfer.toPersonId,
    amount: transfer.amount,
    description: transfer.description || undefined,
  });
}

export type Ask = {
  /** The colleague who is asked to pay. */
  fromPersonId: number;
  amount: number;
  note: string;
};

export async function requestMoney(ask: Ask): Promise<unknown> {
  const { fromPersonId: from_person_id, amount, note } = ask;
  const request = { from_person_id, amount, note: note || undefined };
  return (await api.post(REQUESTS_PATH, request)).data;
}

/**
 * Approving request 12 posts to "admin/wallet/requests/12/approve", with no body.
 */
export const actOnRequest = (id: number, action: RequestAction): Promise<unknown> =>
  api.post(path`admin/wallet/requests/${id}/${action}`);
