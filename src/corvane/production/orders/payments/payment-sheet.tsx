import { isUnanswered } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { failureWords } from '@/corvane/kit/data/failure-words';
import { stillSo } from '@/corvane/kit/data/still-so';
import type { CcEmails, Payment } from '@/corvane/records/invoices/invoice';
import { PaymentsHidden } from '@/corvane/records/invoices/read-invoice';
import { recordPayment } from '@/corvane/records/invoices/record-payment';
import type { Order } from '@/corvane/records/orders/order';

import { orderNow } from '../order-api';
import { PaymentCcModal } from './payment-cc-modal';
import { sendPaymentLink, sendReceipt } from './payment-requests';
import { recipientSeeds } from './recipient-seeds';

/** What the sheet is open for. */
export type PaymentsModalState =
  | { mode: 'send'; paymentId: number | string }
  | { mode: 'receipt'; receiptId: string }
  | { mode: 'pay'; invoiceId: number };

type Props = {
  open: PaymentsModalState | null;
  order: Order;
  /** Those that the person saw: none of them is taken for a new one. */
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

/** Sends mails about an order's money, and takes down payments. */
export function PaymentSheet({ open, order, payments, onClose }: Props) {
  const { busy, run } = useOneAtATime();
  if (!open) return null;
  const { done, failed, ...texts } = TEXTS[open.mode];

  const submit = (cc_emails: CcEmails, amount = 0, paymentType = 'Cash') =>
    run(async () => {
      try {
        await stillSo(orderNow(order.id), order, recipientSeeds);
        if (open.mode === 'send') await sendPaymentLink(open.paymentId, cc_emails);
        else if (open.mode === 'receipt') await sendReceipt(open.receiptId, cc_emails);
        else {
          const entry = {
            amount,
            payment_method: paymentType,
            payment_ref_num: '',
            private_note: 'Partial payment received',
            generate_receipt: true,
            send_email: true,
          };
          await recordPayment(open.invoiceId, entry, cc_emails, payments);
        }
      } catch (failure) {
        const [title, words] = failed;
        if (open.mode !== 'pay') return showAlert(title, failureWords(failure, words));
        if (failure instanceof PaymentsHidden) return showAlert(title, CANT_LOOK);
        return showAlert(title, isUnanswered(failure) ? `${words}\n\n${LOST}` : words);
      }
      showAlert(done[0], done[1]);
      onClose();
    });

  return (
    <PaymentCcModal
      visible
      {...texts}
      withAmount={open.mode === 'pay'}
      seeds={recipientSeeds(order)}
      busy={busy}
      onClose={onClose}
      onSubmit={submit}
    />
  );
}

/** A payment is looked for before it is sent again. */
const LOST =
  'The server gave no answer. Should the payment be there all the same, you are asked before another one is recorded.';

const CANT_LOOK =
  'It isn’t certain whether an earlier payment was recorded, and your account may not see it. Ask someone who has price access before you record another one.';
