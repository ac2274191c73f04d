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
import type { Payment, QbSyncStatus } from '@/corvane/records/invoices/invoice';
import { emailFromQuickBooks } from '@/corvane/records/invoices/quickbooks';
import { recordPayment, type PaymentEntry } from '@/corvane/records/invoices/record-payment';

import { sendInvoice } from './invoices-api';
import type { Reading } from './reading';
import { RecordPaymentModal } from './record-payment-modal';

type Props = {
  invoiceId: number;
  orderId?: number | null;
  clientEmail: string | null;
  /** What remains to be paid, where that is known. */
  balance: number | null;
  /** Those that the invoice shows. */
  payments: Payment[];
  qb: QbSyncStatus | null;
  reading: Reading;
};

type Action = 'send' | 'qbsend';

/** Sends an invoice to the customer, takes down what they paid, and has QuickBooks write to them. */
export function InvoiceActions(props: Props) {
  const { invoiceId, orderId, clientEmail, balance, payments, qb, reading } = props;
  const { isCurrent, refetch } = reading;
  const [open, setOpen] = useState<'recipients' | 'payment' | 'more' | null>(null);
  const [running, setRunning] = useState<Action>('send');
  const { busy, run } = useOneAtATime();
  const { toast, showToast } = useToast();
  const showChanged = () => {
    refetch();
  };
  const close = () => setOpen(null);
  const rests = busy || !isCurrent;
  const copy = qb?.has_qb_link && orderId ? qb.qb_invoice_id : null;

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
      if (action === 'send') showChanged();
    });

  const send = ({ client_emails, admin_emails }: SendRecipients) =>
    perform('send', 'Invoice sent', () =>
      sendInvoice(invoiceId, { client: client_emails, admins: admin_emails }),
    );

  const sendCopy = () => {
    close();
    void perform('qbsend', 'QuickBooks is emailing the invoice', () =>
      emailFromQuickBooks(orderId!, copy!),
    );
  };

  const record = async (entry: PaymentEntry) => {
    const client = entry.send_email && clientEmail ? [clientEmail] : [];
    await recordPayment(invoiceId, entry, { client, admins: [] }, payments);
    showToast('Payment recorded');
    showChanged();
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
            disabled={rests}
            onPress={() => setOpen('recipients')}
          />
        )}
        {balance !== null && balance > 0 && (
          <Button
            title="Record payment"
            kind="secondary"
            style={styles.action}
            compact
            disabled={rests}
            onPress={() => setOpen('payment')}
          />
        )}
        {copy && (
          <IconButton
            icon="ellipsis-horizontal"
            label="More actions"
            busy={busy && running === 'qbsend'}
            disabled={rests}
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
        invoiceId={invoiceId}
        balance={balance}
        reading={reading}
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
