import { fieldsOf } from '@/core/api/answers';
import { errorMessage } from '@/core/api/errors';
import { path } from '@/core/api/path';
import { isMoneyKnown, MONEY_HIDDEN, type Amount } from '@/corvane/kit/format/money';

/** The balance and totals of a customer's wallet, in US dollars. */
export type ContactWallet = { balance?: Amount; total_credits?: Amount; total_debits?: Amount };

export type WalletTransaction = {
  id?: number;
  /** The transaction's direction: "credit" in any letter case. Anything else is a debit. */
  type?: string | null;
  /** The transaction's amount. Its sign is ignored, since `type` gives the direction. */
  amount?: Amount;
  description?: string | null;
  created_at?: string | null;
};

export const walletPath = (contactId: number | string): string =>
  path`admin/contact/${contactId}/wallet`;

export const transactionsPath = (contactId: number | string): string =>
  `${walletPath(contactId)}/transactions`;

const EMPTY: ContactWallet = { balance: 0, total_credits: 0, total_debits: 0 };

/**
 * The wallet in a response. A null wallet (the contact never paid) is all zeros; a missing one has
 * no figures.
 */
export function selectWallet(body: unknown): ContactWallet {
  const { wallet } = { ...fieldsOf(body), ...fieldsOf(fieldsOf(body).data) };
  return wallet === null ? EMPTY : fieldsOf(wallet);
}

/** The error message for a wallet. Prefers the server's, since not every role may see payments. */
export const whyNoWallet = (failure: unknown): string =>
  errorMessage(failure, 'Could not load the wallet.');

export const isCredit = ({ type }: WalletTransaction): boolean => type?.toLowerCase() === 'credit';

export const transactionTitle = (transaction: WalletTransaction): string =>
  transaction.description?.trim() || (isCredit(transaction) ? 'Credit' : 'Debit');

/** Formats a transaction's amount with its sign, such as "+$25.50" or "-$25.50". */
export function signedAmount(
  transaction: WalletTransaction,
  format: (amount: number) => string,
): string {
  if (!isMoneyKnown(transaction.amount)) return MONEY_HIDDEN;
  return `${isCredit(transaction) ? '+' : '-'}${format(Math.abs(Number(transaction.amount)))}`;
}
