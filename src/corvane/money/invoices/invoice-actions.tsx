import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { serverMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { failureWords } from '@/corvane/kit/data/failure-words';
import { ActionBar } from '@/corvane/kit/ui/action-bar';
import { ActionRow } from '@/corvane/kit/ui/action-row';
import { ActionSheet } from '@/corvane/kit/ui/action-sheet';
import { Button } from '@/corvane/kit/ui/button';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { useToast } from '@/corvane/kit/ui/toast';
import { SendEstimateModal, type SendRecipients } from '@/corvane/money/send-document-sheet';
import { emailFromQuickBooks } from '@/corvane/records/invoices/quickbooks';
import type { InvoiceAnswer } from '@/corvane/records/invoices/read-invoice';
import { recordPayment, type PaymentEntry } from '@/corvane/records/invoices/record-payment';

import { openBalance } from './invoice-figures';
import { sendInvoice } from './invoices-api';
import { RecordPaymentModal } from './record-payment-modal';

type Props = Pick<InvoiceAnswer, 'invoice' | 'qb'>;

type Action = 'send' | 'qbsend';

/** Sends an invoice to the customer, takes down what they paid, and has QuickBooks write to them. */
export function InvoiceActions({ invoice, qb }: Props) {
  const { id, order_id } = invoice;
  const clientEmail = invoice.client?.user?.email || null;
  const balance = openBalance(invoice);
  const [open, setOpen] = useState<'recipients' | 'payment' | 'more' | null>(null);
  const [running, setRunning] = useState<Action>('send');
  const { busy, run } = useOneAtATime();
  const { toast, showToast } = useToast();
  const close = () => setOpen(null);
  const copy = qb?.has_qb_link && order_id ? qb.qb_invoice_id : null;

  const perform = (action: Action, done: string, send: () => Promise<unknown>) =>
    run(async () => {
      setRunning(action);
      try {
        await send();
      } catch (failure) {
        const why = serverMessage(failure) ?? NOT_SENT[action];
        return showAlert('Could not send', failureWords(failure, why));
      }
      close();
      showToast(done);
    });

  const send = ({ client_emails, admin_emails }: SendRecipients) =>
    perform('send', 'Invoice sent', () =>
      sendInvoice(invoice, { client: client_emails, admins: admin_emails }),
    );

  const sendCopy = () => {
    close();
    void perform('qbsend', 'QuickBooks is emailing the invoice', () =>
      emailFromQuickBooks(order_id!, copy!),
    );
  };

  const record = async (entry: PaymentEntry) => {
    const client = entry.send_email && clientEmail ? [clientEmail] : [];
    await recordPayment(id, entry, { client, admins: [] }, invoice.receipts ?? []);
    showToast('Payment recorded');
  };

  return (
    <>
      <ActionBar toast={toast}>
        {clientEmail && (
          <Button
            title="Send to client"
            style={styles.action}
            compact
            busy={busy && running === 'send'}
            disabled={busy}
            onPress={() => setOpen('recipients')}
          />
        )}
        {balance !== null && balance > 0 && (
          <Button
            title="Record payment"
            kind="secondary"
            style={styles.action}
            compact
            disabled={busy}
            onPress={() => setOpen('payment')}
          />
        )}
        {copy && (
          <IconButton
            icon="ellipsis-horizontal"
            label="More actions"
            busy={busy && running === 'qbsend'}
            disabled={busy}
            onPress={() => setOpen('more')}
          />
        )}
      </ActionBar>
      <SendEstimateModal
        visible={open === 'recipients'}
        title="Send invoice"
        submitLabel="Send invoice"
        subtitle="The invoice will be emailed to every recipient you leave checked."
        clientEmail={clientEmail}
        busy={busy}
        onClose={close}
        onSubmit={send}
      />
      <RecordPaymentModal
        visible={open === 'payment'}
        invoiceId={id}
        balance={balance}
        onClose={close}
        onSubmit={record}
      />
      <ActionSheet visible={open === 'more'} onClose={close}>
        <ActionRow icon="paper-plane-outline" label="Send QuickBooks invoice" onPress={sendCopy} />
      </ActionSheet>
    </>
  );
}

const NOT_SENT = {
  send: 'Could not send the invoice',
  qbsend: 'QuickBooks could not send the invoice',
};

const styles = StyleSheet.create({ action: { flex: 1, minHeight: 48 } });
