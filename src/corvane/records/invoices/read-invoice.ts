import { isRecord, OddAnswer, recordIn, recordOrNull, recordsOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { isMoneyKnown, numberOf } from '@/corvane/kit/format/money';

import type { Invoice, Payment, QbSyncStatus } from './invoice';

/** An invoice, and its state in QuickBooks if the response includes that. */
export type InvoiceAnswer = { invoice: Invoice; qb: QbSyncStatus | null };

export const invoicePath = (id: number | string): string => path`admin/get-invoice/${id}`;

/** The invoice in a response, in any of its envelopes; null if there is none. */
export function selectInvoice(body: unknown): InvoiceAnswer | null {
  const data = recordIn(body);
  const invoice = recordOrNull<Invoice>(data, 'invoice');
  return (
    invoice && {
      invoice: { ...invoice, receipts: recordsOf(invoice.receipts) },
      qb: isRecord(data.qb_sync_status) ? data.qb_sync_status : null,
    }
  );
}

/** Refetches an invoice, for actions that depend on its current values. */
export const invoiceNow = (id: number | string) => ({
  name: invoicePath(id),
  read: async () => selectInvoice((await api.get(invoicePath(id))).data)?.invoice,
});

/** A payment's amount. Endpoints name it in four ways. */
export const paymentAmount = (payment: Payment): number =>
  numberOf(payment.total ?? payment.total_amount ?? payment.amount ?? payment.payment_amount);

/** Fetches the payments of an invoice, each with its amount as `total`. */
export async function readPayments(invoiceId: number): Promise<Payment[]> {
  const answer = selectInvoice((await api.get(invoicePath(invoiceId))).data);
  if (!answer) throw new OddAnswer();
  const { total, receipts } = answer.invoice;
  const payments = recordsOf<Payment>(receipts).map((payment) => ({
    ...payment,
    total: paymentAmount(payment),
  }));
  // The server hides prices from some users. Payments without amounts can't be compared, so fail.
  if (!isMoneyKnown(total) && !payments.some((payment) => payment.total)) throw new OddAnswer();
  return payments;
}
