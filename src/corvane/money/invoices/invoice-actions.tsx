/*
 * Decides which actions an invoice offers and carries them out. A single `open` value picks the
 * recipients form, the payment form or the menu, so two of them are never requested at once. Both
 * email jobs go through `run`, and a truthy result from it leads to a toast. Recording a payment
 * is left to its modal, which reports back through `onRecorded`.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { mailFailureWords } from '@/corvane/kit/data/failure-words';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { ActionBar } from '@/corvane/kit/ui/action-bar';
import { ActionRow } from '@/corvane/kit/ui/action-row';
import { ActionSheet } from '@/corvane/kit/ui/action-sheet';
import { Button } from '@/corvane/kit/ui/button';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { useToast } from '@/corvane/kit/ui/toast';
import { SendEstimateModal, type SendRecipients } from '@/corvane/money/send-document-sheet';
import { emailFromQuickBooks } from '@/corvane/records/invoices/quickbooks';
import type { InvoiceAnswer } from '@/corvane/records/invoices/read-invoice';

import { invoiceLabel, openBalance } from './invoice-figures';
import { sendInvoice } from './invoices-api';
import { RecordPaymentModal } from './record-payment-modal';

type Props = Pick<InvoiceAnswer, 'invoice' | 'qb'>;

/** The buttons below an invoice: email it, record a payment, or have QuickBooks email its copy. */
export function InvoiceActions({ invoice, qb }: Props) {
  const { id, order_id } = invoice;
  // An empty address becomes null as well, and without an address "Send to client" isn't shown.
  const clientEmail = invoice.client?.user?.email || null;
  const [open, setOpen] = useState<'recipients' | 'payment' | 'more' | null>(null);
  // `busy` disables all the buttons during a job, while `running` names the job, so only the
  // button it belongs to shows progress.
  const { busy, running, run } = useJobs(`invoice ${id}`, `Invoice ${invoiceLabel(invoice)}`);
  const { toast, showToast } = useToast();
  const close = () => setOpen(null);
  // Set only if there is a QuickBooks link and an order. The menu button depends on it, and that
  // button is the only way to `sendCopy`, which is why the `!` assertions there hold.
  const copy = qb?.has_qb_link && order_id ? qb.qb_invoice_id : null;

  const send = async ({ client_emails: client, admin_emails: admins }: SendRecipients) => {
    const sent = await run(
      'send',
      () => sendInvoice(invoice, { client, admins }),
      'Could not send',
      { whyNot: mailFailureWords('Could not send the invoice') },
    );
    // After a failure the form stays open, so the user can try again from there.
    if (!sent) return;
    close();
    showToast('Invoice sent');
  };
  const sendCopy = async () => {
    // The menu closes before the request starts. Progress then shows on the "More actions" button,
    // and a failure doesn't reopen the menu.
    close();
    const sent = await run(
      'send copy',
      () => emailFromQuickBooks(order_id!, copy!),
      'Could not send',
      { whyNot: mailFailureWords('QuickBooks could not send the invoice') },
    );
    if (sent) showToast('QuickBooks is emailing the invoice');
  };

  // An unknown balance counts as 0 for "Record payment", so the button is missing both for a paid
  // invoice and for one whose balance the server doesn't give. A balance of 150 shows it.
  return (
    <>
      <ActionBar toast={toast}>
        {clientEmail && (
          <Button
            title="Send to client"
            style={styles.action}
            compact
            busy={running === 'send'}
            disabled={busy}
            onPress={() => setOpen('recipients')}
          />
        )}
        {(openBalance(invoice) ?? 0) > 0 && (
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
            busy={running === 'send copy'}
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
        busy={running === 'send'}
        onClose={close}
        onSubmit={send}
      />
      <RecordPaymentModal
        visible={open === 'payment'}
        invoice={invoice}
        onClose={close}
        onRecorded={() => showToast('Payment recorded')}
      />
      <ActionSheet visible={open === 'more'} onClose={close}>
        <ActionRow icon="paper-plane-outline" label="Send QuickBooks invoice" onPress={sendCopy} />
      </ActionSheet>
    </>
  );
}

const styles = StyleSheet.create({ action: { flex: 1, minHeight: 48 } });
