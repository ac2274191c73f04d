import type { LedgerTransaction } from '@/corvane/money/transactions/transaction';

import type { Books } from '../books';
import type { FirmReceipt, Offer } from '../books/firm-sales';
import { day, FIRM_ZONE } from '../clock';
import { listAnswer } from '../firm-records';
import { luckOf } from '../luck';
import type { Api } from '../types';
import { onlyWithAmounts } from './role-permissions';

/**
 * Materials that are bought when an order's production begins, with their share of the order's
 * total.
 */
const MATERIALS: [name: string, category: string, vendor: string, share: number][] = [
  ['Vinyl', 'Materials', 'Great Lakes Vinyl', 0.14],
  ['Foam', 'Materials', 'Prairie Foam', 0.08],
  ['Plywood and frames', 'Lumber', 'Kinzie Lumber Yard', 0.11],
];

/** The firm's monthly bills. */
const BILLS: [date: number, name: string, category: string, vendor: string, amount: number][] = [
  [1, 'Rent, showroom and factory', 'Rent', 'Pulaski Property Management', 6850],
  [5, '', 'Bank fees', '', 38.5],
  [12, 'Electricity', 'Utilities', 'Lakeshore Power', 612.4],
  [20, 'Van lease', 'Vehicles', 'Midway Fleet', 489],
];

type Expense = Omit<LedgerTransaction, 'id'> & { date: string };

/** Generates the firm's expenses of about 13 months, newest first. */
export function seed({ firm: { sales } }: Books) {
  const bills = Array.from({ length: 400 }, (_, age) => day(-age, FIRM_ZONE)).flatMap((date) =>
    BILLS.filter(([due]) => due === Number(date.slice(8))).map(
      ([, name, category, vendor, amount]): Expense => ({
        name,
        category: { category },
        vendor: vendor ? { name: vendor } : null,
        date,
        amount,
      }),
    ),
  );
  return [...bills, ...sales.offers.flatMap(materialsFor)]
    .sort((a, b) => (a.date < b.date ? 1 : -1))
    .map((expense, i, { length }) => ({
      ...expense,
      id: 30_000 + length - i,
      transaction_type: 'Expense',
      payment_status: standing(expense),
      status: luckOf(`cancelled ${i}`).happens(0.03) ? 'Inactive' : 'Active',
    }));
}

function materialsFor({ order, total, begun }: Offer): Expense[] {
  if (order === null || begun > day(0, FIRM_ZONE)) return [];
  return MATERIALS.map(([name, category, vendor, share]) => ({
    name: `${name} for order #${order}`,
    category: { category },
    vendor: { name: vendor },
    date: begun,
    amount: Math.round(total * share * 100) / 100,
  }));
}

/** An expense's payment status. Materials of the last 30 days aren't fully paid yet. */
function standing({ date, name, vendor }: Expense): string {
  const recent = date > day(-30, FIRM_ZONE) && /order/.test(name ?? '');
  if (!recent) return 'Paid';
  return vendor?.name === 'Kinzie Lumber Yard' ? 'Partial' : 'Unpaid';
}

/** Converts a customer's payment to an income entry of the ledger. */
const incomeOf = ({
  receipt_id,
  status,
  order_id,
  client_name,
  amount,
  day: date,
}: FirmReceipt) => ({
  id: receipt_id,
  name: `${status} for order #${order_id}, ${client_name}`,
  transaction_type: 'Income',
  category: { category: 'Sales' },
  date,
  payment_status: 'Paid',
  status: 'Active',
  amount,
});

export function paths(api: Api) {
  api.get('/admin/transactions', (c) => {
    onlyWithAmounts(c);
    const { transactions, firmSales } = c.get('world');
    const rows: LedgerTransaction[] = [...firmSales.receipts.map(incomeOf), ...transactions];
    // Sorts by date only. Within a day, payments and expenses each keep their order, newest first.
    rows.sort((a, b) => b.date!.localeCompare(a.date!));
    return listAnswer(c, rows, {
      words: ({ id, name, category, vendor }) => [`#${id}`, name, category?.category, vendor?.name],
    });
  });
}
