/*
 * Renders an order's invoices from one source at a time: those of QuickBooks or the firm's own,
 * each with matching totals, or else a loading line, an error or an empty notice.
 * `resolvePaymentsView` picks the case from the two queries and the order's record, and the
 * branches then return in turn. Sending links, recording payments and reloading are left to
 * callbacks from the props.
 */
import { recordsOf } from '@/core/api/answers';
import type { Query } from '@/corvane/kit/data/use-query';
import { formatMoneyOrHidden } from '@/corvane/kit/format/money';
import { Card, FieldRow } from '@/corvane/kit/ui/card';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { Empty, ErrorView, Loading } from '@/corvane/kit/ui/state-views';
import type { Order } from '@/corvane/records/orders/order';

import { FallbackInvoiceCard } from './fallback-invoice-card';
import { invoiceIdOf, ownInvoices } from './invoice-payments';
import type { OrderPayments, QbCustomerInvoices } from './order-payments';
import { resolvePaymentsView } from './payments-view';
import { QbInvoiceCard } from './qb-invoice-card';
import type { QuickBooksActions } from './use-quickbooks-actions';

type Props = {
  qb: Query<QbCustomerInvoices>;
  local: Query<OrderPayments>;
  order: Order;
  actions: QuickBooksActions;
  refreshAll: () => void;
  onSendLink: (paymentId: number | string) => void;
  onRecordPayment: (invoiceId: number) => void;
};

/** The order's invoices from the best available source, or why none can be shown. */
export function OrderInvoices(props: Props) {
  const { qb, local, order, actions, refreshAll, onSendLink, onRecordPayment } = props;
  const own = ownInvoices(local.data, order);
  // `qb.data &&` and `local.data &&` pass a missing answer on as it is, which keeps "not read"
  // apart from "read, with no invoices".
  const view = resolvePaymentsView({
    qb: qb.data && { connected: !!qb.data.connected, invoiceCount: qb.data.invoices.length },
    local: local.data && { invoiceCount: local.data.invoices.length },
    localError: local.error,
    qbError: qb.error,
    envelopeInvoiceCount: recordsOf(order.invoices).length,
  });

  if (view.kind === 'unavailable') {
    // A refresh under way takes precedence over the error, so a retry shows loading instead of the
    // previous message.
    return local.refreshing ? (
      <Loading label="Loading payments" />
    ) : (
      <ErrorView message={view.message} onRetry={refreshAll} />
    );
  }
  if (view.kind === 'empty')
    return <Empty label="No invoices for this order." icon="card-outline" />;

  const ofQuickBooks = view.kind === 'quickbooks';
  // Invoices are old if they are on screen although their query has an error. For the firm's own,
  // data must be present too: without it the list comes from the order's record, which this query
  // didn't read.
  const isOld = ofQuickBooks ? qb.error !== null : local.error !== null && local.data !== null;
  const old = isOld && (
    <RetryLine message="These invoices could not be read again." onRetry={refreshAll} />
  );

  if (ofQuickBooks) {
    // The `!` relies on `resolvePaymentsView` answering "quickbooks" only when `qb.data` is
    // present.
    const { invoices, totals } = qb.data!;
    return (
      <>
        {old}
        {invoices.map((invoice, i) => (
          <QbInvoiceCard
            key={invoice.local_invoice_id ?? invoice.qb_invoice_id ?? i}
            invoice={invoice}
            actions={actions}
          />
        ))}
        <Card title="Order totals">
          <FieldRow label="Total" value={formatMoneyOrHidden(totals?.total)} />
          <FieldRow label="Paid" value={formatMoneyOrHidden(totals?.paid)} />
          <FieldRow label="Balance" value={formatMoneyOrHidden(totals?.balance)} emphasize />
        </Card>
      </>
    );
  }

  // The summary belongs to the payments endpoint's invoices alone. If the list comes from the
  // order's record, this is false and the totals card is left out.
  const summary = view.source === 'payments-endpoint' && local.data?.summary;
  return (
    <>
      {old}
      {own.invoices.map((invoice, i) => (
        <FallbackInvoiceCard
          key={invoiceIdOf(invoice) ?? `invoice ${i}`}
          invoice={invoice}
          payments={own.payments}
          actions={actions}
          onSendLink={onSendLink}
          onRecordPayment={onRecordPayment}
        />
      ))}
      {summary && (
        <Card title="Order totals">
          <FieldRow label="Total" value={formatMoneyOrHidden(summary.total)} />
          <FieldRow label="Invoiced" value={formatMoneyOrHidden(summary.total_invoiced)} />
          <FieldRow label="Paid" value={formatMoneyOrHidden(summary.total_paid)} />
          <FieldRow
            label="Balance"
            value={formatMoneyOrHidden(summary.remaining_balance)}
            emphasize
          />
          {summary.has_discrepancy && (
            <FieldRow
              label="Order vs invoiced"
              value={formatMoneyOrHidden(summary.order_vs_invoiced_discrepancy)}
            />
          )}
        </Card>
      )}
    </>
  );
}
