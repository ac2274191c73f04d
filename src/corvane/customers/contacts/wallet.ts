import { fieldsOf } from '@/core/api/answers';
import { errorMessage } from '@/core/api/errors';
import { path } from '@/core/api/path';
import { isMoneyKnown, MONEY_HIDDEN, type Amount } from '@/corvane/kit/format/money';

/** What a customer has with the firm, in US dollars. */
export type ContactWallet = { balance?: Amount; total_credits?: Amount; total_debits?: Amount };

export type WalletTransaction = {
  id?: number;
  /** "credit" in any letters; all else is a debit. */
  type?: string | null;
  /** Its direction comes from the type, whatever its sign. */
  amount?: Amount;
  description?: string | null;
  created_at?: string | null;
};

export const walletPath = (contactId: number | string): string =>
  path`admin/contact/${contactId}/wallet`;

export const transactionsPath = (contactId: number | string): string =>
  `${walletPath(contactId)}/transactions`;

const EMPTY: ContactWallet = { balance: 0, total_credits: 0, total_debits: 0 };

/** The wallet in an answer. Who never paid anything has none: null. What isn't told isn't known. */
export function selectWallet(body: unknown): ContactWallet {
  const { wallet } = { ...fieldsOf(body), ...fieldsOf(fieldsOf(body).data) };
  return wallet === null ? EMPTY : fieldsOf(wallet);
}

/** Not everybody may see what customers pay, and the server says so. */
export const whyNoWallet = (failure: unknown): string =>
  errorMessage(failure, 'Could not load the wallet.');

export const isCredit = ({ type }: WalletTransaction): boolean => type?.toLowerCase() === 'credit';

export const transactionTitle = (transaction: WalletTransaction): string =>
  transaction.description?.trim() || (isCredit(transaction) ? 'Credit' : 'Debit');

/** "+$25.50" or "-$25.50". */
export function signedAmount(
  transaction: WalletTransaction,
  format: (amount: number) => string,
): string {
  if (!isMoneyKnown(transaction.amount)) return MONEY_HIDDEN;
  return `${isCredit(transaction) ? '+' : '-'}${format(Math.abs(Number(transaction.amount)))}`;
}
