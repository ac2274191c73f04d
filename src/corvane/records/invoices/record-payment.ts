import { api } from '@/core/api/client';
import { isSame } from '@/core/api/same-record';
import { createOnce } from '@/corvane/kit/data/create-once';
import { ifStillSo } from '@/corvane/kit/data/still-so';
import { formatMoney } from '@/corvane/kit/format/money';
import { formatDate } from '@/corvane/kit/format/written-dates';

import type { CcEmails, Payment } from './invoice';
import { invoicePath, readPayments } from './read-invoice';

/** The fields of a received payment to record. */
export type PaymentEntry = {
  amount: number;
  payment_method: string;
  payment_ref_num: string;
  private_note: string;
  generate_receipt: boolean;
  send_email: boolean;
};

/**
 * Records a payment, without a duplicate if the response is lost. `shown` are the payments that the
 * user saw on the invoice: none of them is mistaken for the new one, however alike.
 */
export async function recordPayment(
  invoice_id: number,
  entry: PaymentEntry,
  cc_emails: CcEmails,
  shown: Payment[],
): Promise<void> {
  const { amount, payment_method, payment_ref_num } = entry;
  const payment = { invoice_id, ...entry, cc_emails };
  const list = () => readPayments(invoice_id);
  const post = async () => {
    await api.post('admin/invoice/process-partial-payment', payment);
    return {};
  };
  await createOnce<Payment>({
    kind: `payment of invoice ${invoice_id}`,
    sent: { total: amount, payment_method, reference: payment_ref_num },
    // Only the reference proves that a payment found in the list is this one: a colleague may record an
    // equal payment in the same minute.
    isCertain: (found) => !!payment_ref_num && referenceOf(found) === payment_ref_num,
    make: (wasAsked) => {
      // Check for payments recorded since the user looked: one may be this payment, or reduce the
      // amount due.
      const name = `payments of ${invoicePath(invoice_id)}`;
      const idsOf = (payments: Payment[]) => payments.map(({ id }) => id);
      if (wasAsked) return post();
      return ifStillSo({ name, read: list }, shown, idsOf, post, ANOTHER_CAME);
    },
    list: async () =>
      (await list())
        .map((found) => ({ ...found, reference: referenceOf(found) }))
        // Leave out payments with another cheque or transfer number: they can't be duplicates.
        .filter(
          ({ reference }) => !payment_ref_num || !reference || isSame(reference, payment_ref_num),
        ),
    newest: Math.max(0, ...shown.map(({ id }) => id ?? 0)),
    inWords: ({ total, payment_method: method, reference, created_at }) => [
      formatMoney(total),
      method,
      reference,
      created_at && formatDate(created_at),
    ],
  });
}

const ANOTHER_CAME = 'Another payment was recorded meanwhile.';

const referenceOf = ({ reference, ref_num }: Payment) => reference ?? ref_num;
