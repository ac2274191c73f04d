/*
 * Draws one invoice as QuickBooks reports it: amounts, optional dates and type, its payments, and
 * the buttons that fit its status. The status decides both the label and whether the invoice can
 * be created in QuickBooks or emailed from it, never both at once. Presses go to the shared
 * `actions`, whose `running` key tells this card whether the job under way is its own.
 */
import { recordsOf } from '@/core/api/answers';
import { formatMoneyOrHidden } from '@/corvane/kit/format/money';
import { joined } from '@/corvane/kit/format/words';
import { formatDate } from '@/corvane/kit/format/written-dates';
import { Button } from '@/corvane/kit/ui/button';
import { FieldRow } from '@/corvane/kit/ui/card';

import { Actions, InvoiceFrame, InvoicePart, PartRow } from './invoice-frame';
import { openPaymentLink } from './open-address';
import type { QbInvoice, QbPayment } from './order-payments';
import type { QuickBooksActions } from './use-quickbooks-actions';

/**
 * Keys are the raw status values. One that isn't listed here still shows, through the fallback
 * where `label` is set.
 */
const STATUS_LABELS: Record<string, string> = {
  paid: 'Paid',
  pending: 'Pending',
  partial: 'Partial',
  overdue: 'Overdue',
  not_synced: 'Not in QB',
  error: 'QB error',
  qb_inactive: 'Inactive in QB',
};

/** The statuses of invoices that are missing or inactive in QuickBooks. */
const MISSING = ['not_synced', 'qb_inactive'];

type Props = { invoice: QbInvoice; actions: QuickBooksActions };

/** Shows an order's invoice with its data from QuickBooks. */
export function QbInvoiceCard({ invoice, actions }: Props) {
  const { local_invoice_id, qb_invoice_id, doc_number, status, payment_link } = invoice;
  const { txn_date, due_date, type, email_status } = invoice;
  const payments = recordsOf<QbPayment>(invoice.payments);
  // A status without an entry falls back to `invoice_status`, then to the raw status itself. So an
  // unlisted "voided" with no `invoice_status` is shown as "voided".
  const label = STATUS_LABELS[status ?? ''] ?? (invoice.invoice_status || status);
  // An absent status isn't treated as missing. Such an invoice gets the email button if it has a
  // QuickBooks id, and otherwise neither button.
  const isMissing = MISSING.includes(status ?? '');
  // Must be spelled exactly like the key that `create` builds in `useQuickBooksActions`; the email
  // button below depends on its key in the same way. If the two differ, the button never shows as
  // busy. For local invoice 57 both sides are "create 57".
  const creating = actions.running === `create ${local_invoice_id}`;
  // Creating needs a local id, and the QuickBooks id goes along as the inactive one to deal with.
  // Both buttons are disabled while `actions.rest` is set, so a job on one invoice also holds back
  // the others.
  return (
    <InvoiceFrame title={String(doc_number || `Invoice #${local_invoice_id}`)} status={label}>
      <FieldRow label="Total" value={formatMoneyOrHidden(invoice.total)} />
      <FieldRow label="Paid" value={formatMoneyOrHidden(invoice.paid)} />
      <FieldRow label="Balance" value={formatMoneyOrHidden(invoice.balance)} emphasize />
      {txn_date && <FieldRow label="Date" value={formatDate(txn_date)} />}
      {due_date && <FieldRow label="Due" value={formatDate(due_date)} />}
      {type && <FieldRow label="Type" value={type} />}
      {email_status && (
        <FieldRow label="Email" value={email_status === 'EmailSent' ? 'Sent' : 'Not sent'} />
      )}
      {payments.length > 0 && (
        <InvoicePart title="Payments">
          {payments.map((payment, i) => (
            <PartRow
              key={payment.id ?? i}
              title={formatDate(payment.txn_date)}
              detail={joined([payment.method || 'Payment', payment.ref_num], ' · ')}
              amount={formatMoneyOrHidden(payment.amount)}
            />
          ))}
        </InvoicePart>
      )}
      <Actions>
        {payment_link && (
          <Button
            title="Open payment link"
            kind="secondary"
            compact
            onPress={() => openPaymentLink(payment_link)}
          />
        )}
        {isMissing && local_invoice_id != null ? (
          <Button
            title={creating ? 'Creating…' : 'Create in QB'}
            kind="secondary"
            compact
            busy={creating}
            disabled={actions.rest}
            onPress={() => actions.create(local_invoice_id, qb_invoice_id)}
          />
        ) : !isMissing && qb_invoice_id ? (
          <Button
            title="Email invoice"
            kind="secondary"
            compact
            busy={actions.running === `email ${qb_invoice_id}`}
            disabled={actions.rest}
            onPress={() => actions.email(qb_invoice_id)}
          />
        ) : null}
      </Actions>
    </InvoiceFrame>
  );
}
