import { fieldsOf, isRecord } from '@/core/api/answers';
import { path } from '@/core/api/path';
import type { Amount } from '@/corvane/kit/format/money';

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

/** The wallet in an answer. Who never paid anything has none, which is an empty one. */
export function selectWallet(body: unknown): ContactWallet {
  const { wallet, data } = fieldsOf(body);
  const found = fieldsOf(data).wallet ?? wallet;
  return isRecord(found) ? found : {};
}

export const isCredit = ({ type }: WalletTransaction): boolean => type?.toLowerCase() === 'credit';

export const transactionTitle = (transaction: WalletTransaction): string =>
  transaction.description?.trim() || (isCredit(transaction) ? 'Credit' : 'Debit');

/** "+$25.50" or "-$25.50". */
export function signedAmount(
  transaction: WalletTransaction,
  format: (amount: number) => string,
): string {
  const amount = Math.abs(Number(transaction.amount ?? 0) || 0);
  return `${isCredit(transaction) ? '+' : '-'}${format(amount)}`;
}
