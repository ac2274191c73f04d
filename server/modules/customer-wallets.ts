/*
 * Derives a contact's wallet from their invoices on each request; no wallet is stored.
 * transactionsOf finds the contact's invoices, movementsOf turns each receipt into a credit and,
 * where the order has begun, a matching debit. Both routes go through transactionsOf, so the
 * balance and the list rest on the same rows and on the same onlyWithAmounts check.
 */
import { sumOf } from '@/core/format/cents';
import type { ContactWallet, WalletTransaction } from '@/corvane/customers/contacts/wallet';

import { rowById } from '../answers';
import type { FirmInvoice } from '../books/firm-invoices';
import { ago, DAY } from '../clock';
import { listAnswer } from '../firm-records';
import type { Api, Ctx } from '../types';
import { onlyWithAmounts } from './role-permissions';

/**
 * Lowest order_status_id that counts as begun: 4 leaves the payment as credit, 5 and above use it
 * up.
 */
const MANUFACTURING = 5;

/**
 * An invoice's wallet transactions: payments are credited, and debited once the order is in
 * production.
 */
function movementsOf(
  { id: invoice, order_id, invoice_type, receipts }: FirmInvoice,
  isBegun: boolean,
): WalletTransaction[] {
  const isDeposit = invoice_type === 'Security Deposit';
  const about = order_id ? `order #${order_id}` : `invoice #${invoice}`;
  return receipts.flatMap(({ id, total: amount, created_at }) => {
    // A deposit is used five days after it was paid, other payments at the moment of payment.
    const later = new Date(Date.parse(created_at!) + (isDeposit ? 5 * DAY : 0)).toISOString();
    // Each receipt can yield two rows, so ids are doubled to stay distinct: receipt 7 gives credit
    // 14 and debit 15.
    const payment: WalletTransaction = {
      id: id * 2,
      type: 'credit',
      amount,
      description: `${isDeposit ? 'Deposit' : 'Payment'} for ${about}`,
      created_at,
    };
    // The debit takes the earlier of the planned time and ago(). Sorting them as text works
    // because ISO timestamps of one format sort by time.
    const use: WalletTransaction = {
      id: id * 2 + 1,
      type: 'debit',
      amount,
      description: `Used for ${about}`,
      created_at: [later, ago()].sort()[0],
    };
    // The debit goes first because the list runs from newest to oldest. The later sort is stable,
    // so this order survives when both timestamps are equal.
    return isBegun ? [use, payment] : [payment];
  });
}

function transactionsOf(c: Ctx): WalletTransaction[] {
  onlyWithAmounts(c);
  const { contacts, firmOrders, invoices } = c.get('world');
  const contact = rowById(c, contacts);
  const begun = new Set(
    firmOrders.orders
      .filter(({ order_status_id }) => order_status_id >= MANUFACTURING)
      .map(({ id }) => id),
  );
  // An invoice without an order looks up 0 in the set, so its payments stay credits unless an
  // order has that id.
  return invoices
    .filter(({ person_id }) => person_id === contact.id)
    .flatMap((invoice) => movementsOf(invoice, begun.has(invoice.order_id ?? 0)))
    .sort((a, b) => b.created_at!.localeCompare(a.created_at!));
}

export function paths(api: Api) {
  api.get('/admin/contact/:id/wallet', (c) => {
    const rows = transactionsOf(c);
    const sum = (kind: string) =>
      sumOf(rows.filter(({ type }) => type === kind).map(({ amount }) => amount));
    const [total_credits, total_debits] = [sum('credit'), sum('debit')];
    // Payments of 300 and 200, of which only the first belongs to a begun order, give credits of
    // 500, debits of 300 and a balance of 200.
    const balance = sumOf([total_credits, -total_debits]);
    const wallet: ContactWallet = { balance, total_credits, total_debits };
    return c.json({ data: { wallet } });
  });
  api.get('/admin/contact/:id/wallet/transactions', (c) => listAnswer(c, transactionsOf(c)));
}
