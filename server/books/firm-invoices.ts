import { cents } from '@/core/format/cents';
import type { Invoice, Payment } from '@/corvane/records/invoices/invoice';

import { day, daysAfter, FIRM_ZONE, instant } from '../clock';
import type { FirmOrder } from './firm-orders';
import { depositOf, type FirmReceipt, type Offer } from './firm-sales';

/** A stored payment. Its `invoice_id` is always set, though optional in the app's type. */
type FirmPayment = Payment & {
  id: number;
  invoice_id: number;
  total: number;
  created_at: string;
  /** Reference number of the bank transfer or cheque. */
  reference: string;
};

/**
 * A stored invoice. `worthOf` computes its status and paid amount; the customer is looked up for
 * each response.
 */
export type FirmInvoice = {
  id: number;
  invoice_type: string;
  order_id: number | null;
  person_id: number;
  company_id: number;
  admin_person_id: FirmOrder['admin_person_id'];
  total: number;
  created_at: string;
  /** The due date, written YYYY-MM-DD. */
  due_date: string;
  /** Whether the invoice was cancelled and needn't be paid. */
  is_void: boolean;
  items: NonNullable<Invoice['items']>;
  receipts: FirmPayment[];
  /** The copy of the invoice in QuickBooks, if there is one. */
  quickbooks: { id: number; emailed: boolean; created_at: string } | null;
};

type Draft = Pick<FirmInvoice, 'invoice_type' | 'total' | 'due_date'> & {
  made: string;
  item: string;
  /** Which of the order's payments belong to this invoice: 1 is the deposit, 2 the balance. */
  parts: number[];
  is_void?: boolean;
};

/**
 * Generates the invoices of all orders, newest first. Their payments are the `receipts`, which the
 * dashboard counts too. Once an order is in production, its valid invoices add up to its total.
 */
export function makeInvoices(offers: Offer[], receipts: FirmReceipt[], orders: FirmOrder[]) {
  const today = day(0, FIRM_ZONE);
  return orders
    .flatMap((order) => {
      const offer = offers.find((one) => one.order === order.id)!;
      return draftsOf(offer).map((draft) => ({ order, draft }));
    })
    .filter(({ draft }) => draft.made <= today)
    .sort((a, b) => (a.draft.made < b.draft.made ? -1 : 1))
    .map(({ order, draft }, i): FirmInvoice => {
      const { made, item, parts, is_void = false, ...fields } = draft;
      const id = 5001 + i;
      const { id: order_id, person_id, company_id, admin_person_id } = order;
      const created_at = instant(made, '10:20:00', FIRM_ZONE).slice(0, 19).replace('T', ' ');
      return {
        ...fields,
        id,
        order_id,
        person_id,
        company_id,
        admin_person_id,
        created_at,
        is_void,
        items: [{ id, product: { name: item }, quantity: 1, price: fields.total }],
        receipts: receipts
          .filter((one) => one.order_id === order_id && parts.includes(one.receipt_id % 10))
          .map(({ receipt_id, amount, paid_at }) => ({
            id: receipt_id,
            invoice_id: id,
            total: amount,
            payment_method: METHODS[order_id % METHODS.length]!,
            created_at: paid_at!,
            reference: String(receipt_id),
          }))
          .reverse(),
        // Some invoices have no copy in QuickBooks.
        quickbooks:
          is_void || id % 5 === 0 ? null : { id: 88_000 + id, emailed: id % 3 > 0, created_at },
      };
    })
    .reverse();
}

const METHODS = ['Check', 'Bank Transfer', 'Credit Card', 'Cash'];

/**
 * Invoices of one order. Most have one for the deposit and one for the balance, due a week before
 * delivery; every third order has a single invoice.
 */
function draftsOf({ order, total, won, begun, delivered }: Offer): Draft[] {
  const whole: Draft = {
    invoice_type: 'Final Payment',
    total,
    made: won,
    due_date: delivered,
    item: 'Booths as agreed',
    parts: [1, 2],
  };
  if (order! % 3 === 0) return [whole];
  const deposit: Draft = {
    invoice_type: 'Security Deposit',
    total: depositOf(total),
    made: won,
    due_date: won,
    item: 'Deposit for booths as agreed',
    parts: [1],
  };
  const rest: Draft = {
    invoice_type: 'Final Payment',
    total: total - depositOf(total),
    made: begun,
    due_date: daysAfter(delivered, -7),
    item: 'Balance for booths as agreed',
    parts: [2],
  };
  const mistaken = { ...whole, parts: [], is_void: true };
  return order! % 8 === 0 ? [mistaken, deposit, rest] : [deposit, rest];
}

/** An invoice's current status, total, paid amount and balance. */
export function worthOf({ total, receipts, due_date, is_void }: FirmInvoice) {
  const paid = receipts.reduce((sum, payment) => sum + cents(payment.total), 0);
  const left = is_void ? 0 : Math.max(0, cents(total) - paid);
  const late = due_date < day(0, FIRM_ZONE);
  const open = late ? 'Overdue' : paid > 0 ? 'Partially Paid' : 'Pending';
  return {
    invoice_status: is_void ? 'Void' : left === 0 ? 'Paid' : open,
    total,
    total_paid: paid / 100,
    remaining_balance: left / 100,
    payment_percentage: total > 0 ? Math.min(100, Math.round(paid / total)) : 0,
  };
}

/** Only the status of an invoice, for users who may not see amounts. */
export const worthWithoutAmounts = (invoice: FirmInvoice) => ({
  invoice_status: worthOf(invoice).invoice_status,
});
