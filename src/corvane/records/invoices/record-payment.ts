import { api } from '@/core/api/client';
import { createOnce } from '@/corvane/kit/data/create-once';
import { formatMoney } from '@/corvane/kit/format/money';
import { formatDate } from '@/corvane/records/orders/order-format';

import type { CcEmails, Payment } from './invoice';
import { readPayments } from './read-invoice';

/** What is written down of a payment that was received. */
export type PaymentEntry = {
  amount: number;
  payment_method: string;
  payment_ref_num: string;
  private_note: string;
  generate_receipt: boolean;
  send_email: boolean;
};

/**
 * Writes a payment down, and only once when the answer is lost. `shown` are the payments that the
 * person saw on the invoice: none of them is taken for the new one, however alike they are.
 */
export async function recordPayment(
  invoice_id: number,
  entry: PaymentEntry,
  cc_emails: CcEmails,
  shown: Payment[],
): Promise<void> {
  await createOnce<Payment>({
    kind: `payment of invoice ${invoice_id}`,
    sent: { total: entry.amount, payment_method: entry.payment_method },
    make: async () => {
      const payment = { invoice_id, ...entry, cc_emails };
      await api.post('admin/invoice/process-partial-payment', payment);
      return {};
    },
    list: () => readPayments(invoice_id),
    newest: Math.max(0, ...shown.map(({ id }) => id ?? 0)),
    inWords: ({ total, payment_method, created_at }) => [
      formatMoney(total),
      payment_method,
      created_at && formatDate(created_at),
    ],
  });
}
