import { api } from '@/core/api/client';
import { thisSpace } from '@/core/spaces/active-workstation';
import { createOnce } from '@/corvane/kit/data/create-once';
import { stillSo } from '@/corvane/kit/data/still-so';
import { formatMoney } from '@/corvane/kit/format/money';
import { formatDate } from '@/corvane/kit/format/written-dates';

import type { CcEmails, Payment } from './invoice';
import { invoicePath, readPayments } from './read-invoice';

/** What is written down of a payment that was received. */
export type PaymentEntry = {
  amount: number;
  payment_method: string;
  payment_ref_num: string;
  private_note: string;
  generate_receipt: boolean;
  send_email: boolean;
  /** The space that it is meant for, where it had to wait. */
  workstation_id?: number;
};

/**
 * Writes a payment down, and only once when the answer is lost. `shown` are the payments that the person
 * saw on the invoice: none of them is taken for the new one, however alike they are.
 */
export async function recordPayment(
  invoice_id: number,
  entry: PaymentEntry,
  cc_emails: CcEmails,
  shown: Payment[],
): Promise<void> {
  const { amount, payment_method, payment_ref_num } = entry;
  const payment = { invoice_id, ...thisSpace(), ...entry, cc_emails };
  const list = () => readPayments(invoice_id);
  await createOnce<Payment>({
    kind: `payment of invoice ${invoice_id}`,
    sent: { total: amount, payment_method },
    // A colleague may write down the same payment in the same minute.
    isCertain: (found) => !!payment_ref_num && referenceOf(found) === payment_ref_num,
    make: async (wasAsked) => {
      // One that came meanwhile may be this one, or leave less to be paid.
      const name = `payments of ${invoicePath(invoice_id)}`;
      const idsOf = (payments: Payment[]) => payments.map(({ id }) => id);
      if (!wasAsked) await stillSo({ name, read: list }, shown, idsOf, ANOTHER_CAME);
      await api.post('admin/invoice/process-partial-payment', payment);
      return {};
    },
    list,
    newest: Math.max(0, ...shown.map(({ id }) => id ?? 0)),
    inWords: ({ total, payment_method: method, created_at }) => [
      formatMoney(total),
      method,
      created_at && formatDate(created_at),
    ],
  });
}

const ANOTHER_CAME = 'Another payment was recorded meanwhile.';

const referenceOf = ({ reference, ref_num }: Payment) => reference ?? ref_num;
