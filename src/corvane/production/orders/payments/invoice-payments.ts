import { recordsOf, textOf } from '@/core/api/answers';
import { cents, sumOf } from '@/core/format/cents';
import { isMoneyKnown, numberOf, type Amount } from '@/corvane/kit/format/money';
import { joined } from '@/corvane/kit/format/words';
import type { Invoice, InvoicePaymentMethod, Payment } from '@/corvane/records/invoices/invoice';
import { paymentAmount } from '@/corvane/records/invoices/read-invoice';
import type { Order } from '@/corvane/records/orders/order';

import type { OrderPayments, QbCustomerInvoices } from './order-payments';
import { invoiceDue, invoicePaid } from './payments-view';

export const invoiceIdOf = ({ id, invoice_id }: Invoice): number | null => id ?? invoice_id ?? null;

export const paymentDate = ({ txn_date, created_at }: Payment) => txn_date ?? created_at;

/**
 * An order's invoices and payments on the firm's server, not those in QuickBooks. If the payments
 * response has no invoices, those of the order's own record are used.
 */
export function ownInvoices(answer: OrderPayments | null, order: Order) {
  const listed = answer?.invoices ?? [];
  return listed.length > 0
    ? { invoices: listed, payments: listed.flatMap(({ receipts }) => recordsOf<Payment>(receipts)) }
    : {
        invoices: recordsOf<Invoice>(order.invoices),
        payments: recordsOf<Payment>(order.receipts),
      };
}

export function paymentsOn(invoice: Invoice, payments: Payment[]): Payment[] {
  const id = invoiceIdOf(invoice);
  return payments.filter(({ invoice_id }) => id !== null && String(invoice_id) === String(id));
}

/** The amount still due on an invoice of the firm's server, in dollars. */
export function dueOn(invoice: Invoice, payments: Payment[]): number {
  const received = sumOf(paymentsOn(invoice, payments).map(paymentAmount));
  const total = numberOf(invoice.total);
  return invoiceDue(invoice, total, invoicePaid(invoice, received));
}

type Own = ReturnType<typeof ownInvoices>;

/** The id of the invoice on which a payment is recorded by default: the first with an amount due. */
export function invoiceToPay(qb: QbCustomerInvoices | null, own: Own): number | null {
  if (qb?.invoices.length) {
    const open = qb.invoices.find(({ balance }) => cents(balance) > 0);
    return (open ?? qb.invoices[0]!).local_invoice_id ?? null;
  }
  const open = own.invoices.find((invoice) => cents(dueOn(invoice, own.payments)) > 0);
  const invoice = open ?? own.invoices[0];
  return invoice ? invoiceIdOf(invoice) : null;
}

/** An invoice's title on its card, and what remains to be paid (null if unknown). */
export function askedInvoice(id: number, qb: QbCustomerInvoices | null, own: Own) {
  const copy = qb?.invoices.find(({ local_invoice_id }) => local_invoice_id === id);
  const invoice = own.invoices.find((one) => invoiceIdOf(one) === id);
  const isKnown = isMoneyKnown(copy ? copy.balance : invoice?.total);
  const due = copy ? numberOf(copy.balance) : invoice ? dueOn(invoice, own.payments) : null;
  return { about: String(copy?.doc_number || `Invoice #${id}`), due: isKnown ? due : null };
}

type PaymentLink = {
  link: string | null;
  /** The payment type and status: "QuickBooks · Pending". */
  label: string;
  amount?: Amount;
  /** The id to pass to `sendPaymentLink`, or null if QuickBooks can't email the link. */
  sentBy: number | string | null;
  canBePaid: boolean;
};

const waysToPay = ({ payment_methods }: Invoice) =>
  recordsOf<InvoicePaymentMethod>(payment_methods);

const isOfQuickBooks = ({ payment_type, method }: InvoicePaymentMethod): boolean =>
  /quick/i.test(payment_type ?? method ?? '');

export const isInQuickBooks = (invoice: Invoice): boolean =>
  waysToPay(invoice).some(isOfQuickBooks);

/** An invoice's payment links, including those that only QuickBooks can email. */
export function paymentLinks(invoice: Invoice): PaymentLink[] {
  const known = invoiceIdOf(invoice) !== null;
  return waysToPay(invoice).flatMap((method) => {
    const { payment_link, metadata, payment_type, amount, status, payment_id } = method;
    const link = payment_link || metadata?.payment_link || null;
    const ofQuickBooks = isOfQuickBooks(method);
    if (!link && !ofQuickBooks) return [];
    const open = cents(amount) > 0 && textOf(status).toLowerCase() !== 'completed';
    return {
      link,
      label: joined([payment_type || method.method, status], ' · ') || 'Payment link',
      amount,
      sentBy: (ofQuickBooks && payment_id) || null,
      canBePaid: ofQuickBooks && open && known,
    };
  });
}
