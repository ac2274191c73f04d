import { showAlert } from '@/core/device/dialogs';
import { mailFailureWords } from '@/corvane/kit/data/failure-words';
import { ifStillSo } from '@/corvane/kit/data/still-so';
import type { CcEmails, Payment } from '@/corvane/records/invoices/invoice';
import { recordPayment } from '@/corvane/records/invoices/record-payment';
import type { Order } from '@/corvane/records/orders/order';

import { orderNow } from '../order-api';
import { PaymentCcModal } from './payment-cc-modal';
import { sendPaymentLink, sendReceipt } from './payment-requests';
import { recipientSeeds } from './recipient-seeds';

/**
 * What the open sheet does: email a payment link ("send") or a receipt ("receipt"), or record a payment
 * ("pay"). `id` is that of the payment method, the receipt or the invoice.
 */
export type PaymentsModalState = {
  mode: 'send' | 'receipt' | 'pay';
  id: number | string;
  /** The name of the order, receipt or invoice in question, such as "Receipt #105". */
  about: string;
  /** The amount still due in dollars, if known. */
  due?: number | null;
};

type Props = {
  open: PaymentsModalState | null;
  order: Order;
  /** The payments already listed, so that none is mistaken for the new one. */
  payments: Payment[];
  onClose: () => void;
};

const TEXTS = {
  send: {
    title: 'Send QuickBooks invoice',
    subtitle: 'Email this invoice to the selected recipients.',
    submitLabel: 'Send',
    done: ['Sent', 'QuickBooks is emailing the invoice.'],
    failed: ['Send failed', 'QuickBooks could not send the invoice.'],
  },
  receipt: {
    title: 'Send receipt',
    subtitle: 'Email this receipt to the selected recipients.',
    submitLabel: 'Send receipt',
    done: ['Receipt sent', 'The receipt was emailed to the selected recipients.'],
    failed: ['Send failed', 'The receipt was not sent.'],
  },
  pay: {
    title: 'Record payment',
    subtitle: 'Record a payment and email a receipt to the selected recipients.',
    submitLabel: 'Record payment',
    done: ['Payment recorded', 'The payment was processed and synced to QuickBooks.'],
    failed: ['Payment failed', 'Could not process the partial payment.'],
  },
} as const;

/** The sheet that emails an order's invoice or receipt, or records a payment. */
export function PaymentSheet({ open, order, payments, onClose }: Props) {
  if (!open) return null;
  const { mode, id, about, due = null } = open;
  const { done, failed, ...texts } = TEXTS[mode];
  const [title, words] = failed;
  const isPayment = mode === 'pay';

  const send = async (cc_emails: CcEmails, amount: number, payment_method: string) => {
    if (mode === 'send') return sendPaymentLink(id, cc_emails);
    if (mode === 'receipt') return sendReceipt(String(id), cc_emails);
    const entry = {
      amount,
      payment_method,
      payment_ref_num: '',
      private_note: 'Partial payment received',
      generate_receipt: true,
      send_email: true,
    };
    const shown = payments.filter(({ invoice_id }) => String(invoice_id) === String(id));
    return recordPayment(Number(id), entry, cc_emails, shown);
  };

  return (
    <PaymentCcModal
      {...texts}
      place={`${mode} ${id} of order ${order.id}`}
      about={about}
      due={due}
      seeds={recipientSeeds(order)}
      withAmount={isPayment}
      failed={title}
      whyNot={isPayment ? words : mailFailureWords(words)}
      onClose={onClose}
      onSubmit={(...said) =>
        ifStillSo(orderNow(order.id), order, recipientSeeds, () => send(...said))
      }
      onDone={() => showAlert(done[0], done[1])}
    />
  );
}
