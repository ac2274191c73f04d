import { textOf } from '@/core/api/answers';
import { formatMoney, type Amount } from '@/corvane/kit/format/money';
import { joined } from '@/corvane/kit/format/words';
import { formatDate } from '@/corvane/kit/format/written-dates';

/** An income or expense in the firm's ledger. */
export type LedgerTransaction = {
  id?: number | null;
  name?: string | null;
  /** The transaction's type: "Income" or "Expense". */
  transaction_type?: string | null;
  category?: { category?: string | null } | null;
  vendor?: { name?: string | null } | null;
  date?: string | null;
  /** The payment's status: "Paid", "Unpaid" or "Partial". */
  payment_status?: string | null;
  /** The transaction's status: "Active" or "Inactive". */
  status?: string | null;
  amount?: Amount;
};

/** The filter chips' values. An empty string means no filter. */
export type LedgerFilters = Record<'transaction_type' | 'payment_status' | 'status', string>;

export const matchesFilters = (row: LedgerTransaction, filters: LedgerFilters): boolean =>
  (Object.keys(filters) as (keyof LedgerFilters)[]).every(
    (field) => !filters[field] || row[field] === filters[field],
  );

export const isIncome = ({ transaction_type }: LedgerTransaction): boolean =>
  textOf(transaction_type).toLowerCase() === 'income';

/** The texts that a transaction's row shows. */
export function transactionTexts(row: LedgerTransaction) {
  const { id, name, category, vendor, date, amount } = row;
  const income = isIncome(row);
  return {
    title: name?.trim() || (income ? 'Income' : 'Expense'),
    detail: joined(
      [
        id != null && `#${id}`,
        textOf(category?.category).trim(),
        vendor?.name?.trim(),
        // Non-breaking spaces keep the date on one line.
        date && formatDate(date).replaceAll(' ', '\u00A0'),
      ],
      ' · ',
    ),
    amount: `${income ? '+' : '−'}${formatMoney(amount)}`,
  };
}
