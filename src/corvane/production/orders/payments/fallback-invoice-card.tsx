/*
 * Draws an invoice card from the invoice and the order's payments: the totals first, then the
 * payment links, the QuickBooks buttons and the receipts. A section is left out if it has nothing
 * to offer. The card keeps no state: its figures are worked out from the props on each render, and
 * its buttons either call back to the parent with an id or go through `actions`.
 */
import { sumOf } from '@/core/format/cents';
import { formatMoney, numberOf } from '@/corvane/kit/format/money';
import { formatDate } from '@/corvane/kit/format/written-dates';
import { Button } from '@/corvane/kit/ui/button';
import { FieldRow } from '@/corvane/kit/ui/card';
import type { Invoice, Payment } from '@/corvane/records/invoices/invoice';
import { paymentAmount } from '@/corvane/records/invoices/read-invoice';

import { Actions, InvoiceFrame, InvoicePart, PartRow } from './invoice-frame';
import {
  dueOn,
  invoiceIdOf,
  isInQuickBooks,
  paymentDate,
  paymentLinks,
  paymentsOn,
} from './invoice-payments';
import { openPaymentLink } from './open-address';
import { invoicePaid } from './payments-view';
import type { QuickBooksActions } from './use-quickbooks-actions';

type Props = {
  invoice: Invoice;
  /** All payments of the order. */
  payments: Payment[];
  /**
   * While `rest` is set, the buttons here are disabled, except for Open, which only follows a
   * link. `running` names the action in progress, so "delete 41" marks the delete button of
   * invoice 41 as busy.
   */
  actions: QuickBooksActions;
  /**
   * Called with the `sentBy` of a payment link. A link where that is null has no Send button.
   */
  onSendLink: (paymentId: number | string) => void;
  /**
   * Called by Record payment and by the Pay button of a link. Both pass the invoice's id, so the
   * callback isn't told which link was pressed.
   */
  onRecordPayment: (invoiceId: number) => void;
};

/** Shows an order's invoice with the data of the firm's server. Used if QuickBooks returns no invoices. */
export function FallbackInvoiceCard(props: Props) {
  const { invoice, payments, actions, onSendLink, onRecordPayment } = props;
  // Null if the invoice has no usable id. The title then shows a dash, and the buttons that need
  // the id are left out: Pay, Record payment and Delete in QB.
  const id = invoiceIdOf(invoice);
  // Narrows the order's payments to the ones on this invoice, for the total below and the list of
  // receipts at the end.
  const receipts = paymentsOn(invoice, payments);
  // Uses `paymentAmount` just as the receipt rows do, so the rows and the total are based on the
  // same amounts.
  const received = sumOf(receipts.map(paymentAmount));
  const total = numberOf(invoice.total);
  // The sum of the receipts is only one input. The invoice is consulted too, so Paid and Receipts
  // Total are separate figures and may differ.
  const paid = invoicePaid(invoice, received);
  // A link without an amount gets a row without one, while an amount of 0 is still shown, because
  // the check is for null and not for a falsy value.
  const links = paymentLinks(invoice);
  return (
    <InvoiceFrame title={`Invoice #${id ?? '—'}`} status={invoice.invoice_status}>
      <FieldRow label="QB Invoice Total" value={formatMoney(total)} />
      <FieldRow label="Receipts Total" value={formatMoney(received)} />
      <FieldRow label="Paid" value={formatMoney(paid)} />
      <FieldRow label="Due" value={formatMoney(dueOn(invoice, payments))} emphasize />
      {links.length > 0 && (
        <InvoicePart title="Payment links">
          {links.map(({ link, label, amount, sentBy, canBePaid }, i) => (
            <PartRow
              key={i}
              title={label}
              amount={amount == null ? undefined : formatMoney(amount)}
            >
              <Actions>
                {link && (
                  <Button
                    title="Open"
                    kind="secondary"
                    compact
                    onPress={() => openPaymentLink(link)}
                  />
                )}
                {sentBy !== null && (
                  <Button
                    title="Send"
                    kind="secondary"
                    compact
                    disabled={actions.rest}
                    onPress={() => onSendLink(sentBy)}
                  />
                )}
                {canBePaid && id !== null && (
                  <Button
                    title="Pay"
                    kind="secondary"
                    compact
                    disabled={actions.rest}
                    onPress={() => onRecordPayment(id)}
                  />
                )}
              </Actions>
            </PartRow>
          ))}
        </InvoicePart>
      )}
      {isInQuickBooks(invoice) && id !== null && (
        <Actions>
          <Button
            title="Record payment"
            kind="secondary"
            compact
            disabled={actions.rest}
            onPress={() => onRecordPayment(id)}
          />
          <Button
            title="Delete in QB"
            kind="danger"
            compact
            busy={actions.running === `delete ${id}`}
            disabled={actions.rest}
            onPress={() => actions.remove(id)}
          />
        </Actions>
      )}
      {receipts.length > 0 && (
        <InvoicePart title="Receipts">
          {receipts.map((receipt, i) => (
            <PartRow
              key={receipt.id ?? i}
              title={formatDate(paymentDate(receipt))}
              amount={formatMoney(paymentAmount(receipt))}
            />
          ))}
        </InvoicePart>
      )}
    </InvoiceFrame>
  );
}
