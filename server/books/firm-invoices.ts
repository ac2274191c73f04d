import { cents } from '@/core/format/cents';
import type { Invoice, Payment } from '@/corvane/records/invoices/invoice';

import { day, daysAfter, FIRM_ZONE, instant } from '../clock';
import type { FirmOrder } from './firm-orders';
import { depositOf, type FirmReceipt, type Offer } from './firm-sales';

/** A payment as it is kept: always with the invoice that it was for. */
type FirmPayment = Payment & {
  id: number;
  invoice_id: number;
  total: number;
  created_at: string;
  /** What a bank or a cheque calls it. */
  reference: string;
};

/**
 * An invoice as it is kept. `worthOf` tells what is paid of it and how it stands; whom it is for is
 * looked up when it is asked for.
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
  /** YYYY-MM-DD */
  due_date: string;
  /** It was made by mistake, and nobody has to pay it. */
  is_void: boolean;
  items: NonNullable<Invoice['items']>;
  receipts: FirmPayment[];
  /** Its copy in QuickBooks, if it has one. */
  quickbooks: { id: number; emailed: boolean; created_at: string } | null;
};

type Draft = Pick<FirmInvoice, 'invoice_type' | 'total' | 'due_date'> & {
  made: string;
  item: string;
  /** Which receipts of the order are for it: 1 is the deposit, 2 the balance. */
  parts: number[];
  is_void?: boolean;
};

/**
 * What the customers of the orders were sent, the newest first. The receipts are those that the
 * dashboard counts, and the invoices of an order add up to its total once it is being made.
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
        // Not every invoice has been taken over.
        quickbooks:
          is_void || id % 5 === 0 ? null : { id: 88_000 + id, emailed: id % 3 > 0, created_at },
      };
    })
    .reverse();
}

const METHODS = ['Check', 'Bank Transfer', 'Credit Card', 'Cash'];

/** Most pay half when they order, and the rest a week before the delivery. Some get one invoice for all. */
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

/** What an invoice comes to, what is paid of it, and how it stands today. */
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

/** The same for somebody who may not know amounts: they are left out. */
export const worthWithoutAmounts = (invoice: FirmInvoice) => ({
  invoice_status: worthOf(invoice).invoice_status,
});
