import { sumOf } from '@/core/format/cents';
import { isMoneyKnown } from '@/corvane/kit/format/money';
import { joined } from '@/corvane/kit/format/words';
import type { Invoice } from '@/corvane/records/invoices/invoice';

/** Which invoices of an order are shown, and from which source. */
export type PaymentsView =
  | { kind: 'quickbooks' }
  | { kind: 'invoices'; source: 'payments-endpoint' | 'order-envelope' }
  /** The order is known to have no invoices. */
  | { kind: 'empty' }
  | { kind: 'unavailable'; message: string };

/** Whether a payment can be recorded, and on which invoice. */
export type RegisterPaymentDecision =
  { kind: 'open'; invoiceId: number } | { kind: 'blocked'; title: string; message: string };

type Local = { invoiceCount: number } | null;

type Answers = {
  /** The response from QuickBooks and that of the firm's server (`local`). Null until loaded. */
  qb: { connected: boolean; invoiceCount: number } | null;
  local: Local;
  localError: string | null;
  qbError: string | null;
  /** The number of invoices embedded in the order's own record. */
  envelopeInvoiceCount: number;
};

export const PAYMENTS_UNAVAILABLE =
  "Couldn't load this order's invoices. This isn't the same as having none — tap Retry.";

export function resolvePaymentsView(answers: Answers): PaymentsView {
  const { qb, local, localError, qbError, envelopeInvoiceCount } = answers;
  if (qb?.connected && qb.invoiceCount > 0) return { kind: 'quickbooks' };
  if (local && local.invoiceCount > 0) return { kind: 'invoices', source: 'payments-endpoint' };
  if (envelopeInvoiceCount > 0) return { kind: 'invoices', source: 'order-envelope' };
  if (local) return { kind: 'empty' };
  const reason = localError || qbError;
  const message = joined([PAYMENTS_UNAVAILABLE, reason], '\n\n');
  return { kind: 'unavailable', message };
}

export function resolveRegisterPayment(asked: {
  invoiceId: number | null;
  local: Local;
}): RegisterPaymentDecision {
  const { invoiceId, local } = asked;
  if (invoiceId !== null) return { kind: 'open', invoiceId };
  return local
    ? {
        kind: 'blocked',
        title: 'No invoice',
        message: 'Create an invoice for this order before recording a payment.',
      }
    : {
        kind: 'blocked',
        title: "Couldn't check invoices",
        message:
          "We couldn't load this order's invoices, so we can't tell whether one exists. Pull to refresh and try again.",
      };
}

// `invoicePaid` and `invoiceDue` prefer the server's amounts, and calculate only those that are missing.

export const invoicePaid = ({ total_paid }: Invoice, receiptsSum: number): number =>
  isMoneyKnown(total_paid) ? Number(total_paid) : receiptsSum;

export const invoiceDue = ({ remaining_balance }: Invoice, total: number, paid: number): number =>
  isMoneyKnown(remaining_balance) ? Number(remaining_balance) : Math.max(sumOf([total, -paid]), 0);
