/*
 * Shows the money side of one order and starts the flows that act on it. Two queries supply the
 * invoices, one answered by QuickBooks and one by the firm's server, and nothing but a loading
 * view appears until neither is waiting. The `sheet` state is the hub for payments and mail:
 * recording a payment, sending an invoice link and sending a receipt each store a mode with an id,
 * and `PaymentSheet` reads that until closing sets it back to null. "Register payment" first has
 * to settle on an invoice, so it can end in an alert instead of the sheet.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useRouter } from '@/corvane/kit/navigation/router';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { Loading } from '@/corvane/kit/ui/state-views';
import { text } from '@/corvane/kit/ui/styles';
import { FilesSection } from '@/corvane/records/files/files-section';

import type { OrderTabProps } from '../order-tab';
import { askedInvoice, invoiceToPay, ownInvoices } from './invoice-payments';
import { isFinancial, isReceipt } from './order-documents';
import { OrderInvoices } from './order-invoices';
import { selectInvoices, type OrderPayments, type QbCustomerInvoices } from './order-payments';
import { paymentsPath, qbInvoicesPath } from './payment-requests';
import { PaymentSheet, type PaymentsModalState } from './payment-sheet';
import { resolveRegisterPayment } from './payments-view';
import { ReceiptsCard } from './receipts-card';
import { useQuickBooksActions } from './use-quickbooks-actions';

/** An order's invoices, payments, receipts and financial documents. */
export function PaymentsTab({ order, orderId, files }: OrderTabProps) {
  const qb = useQuery(qbInvoicesPath(orderId), undefined, selectInvoices<QbCustomerInvoices>);
  const local = useQuery(paymentsPath(orderId), undefined, selectInvoices<OrderPayments>);
  // Both sources are asked again together, because the choice of invoice and its due amount are
  // worked out from the two answers combined.
  const refreshAll = () => {
    qb.refetch();
    local.refetch();
  };
  const router = useRouter();
  const actions = useQuickBooksActions(orderId);
  const [sheet, setSheet] = useState<PaymentsModalState | null>(null);

  // The hooks all stand above this return. React needs the same hooks in the same order on each
  // render, so one added below it would break as soon as loading ends.
  if (qb.waiting || local.waiting) return <Loading label="Loading payments" />;

  const own = ownInvoices(local.data, order);
  const receipts = files.filter(isReceipt);
  const documents = files.filter(isFinancial);

  const pay = (id: number) => setSheet({ mode: 'pay', id, ...askedInvoice(id, qb.data, own) });
  const registerPayment = () => {
    // Null stays null here, which lets the decision tell "no invoices" from "no answer". A found
    // id outranks both: with id 57 the result is `open`, even if `local` is null.
    const decision = resolveRegisterPayment({
      invoiceId: invoiceToPay(qb.data, own),
      local: local.data && { invoiceCount: local.data.invoices.length },
    });
    const notNow = { text: 'Not now', style: 'cancel' as const };
    // `createInvoice` is declared further down. That works because this function runs on a press,
    // after the render has assigned it; calling it during the render would throw.
    const another = { text: 'Create invoice', onPress: createInvoice };
    if (decision.kind === 'blocked') {
      const { title, message } = decision;
      // Creating an invoice is offered only when the server has answered. Without its answer an
      // invoice may already exist, and a new one could duplicate it.
      return showAlert(title, message, local.data ? [notNow, another] : undefined);
    }
    const { invoiceId: id } = decision;
    const { about, due } = askedInvoice(id, qb.data, own);
    // A null `due` means the amount is unknown, which must not count as paid. So null and 25 open
    // the sheet at once, while 0 asks first.
    if (due === null || due > 0) return pay(id);
    showAlert(
      'Nothing is due',
      `${about} is paid in full. Create another invoice for what remains of the order, or record more on this one.`,
      [notNow, { text: 'Record more', onPress: () => pay(id) }, another],
    );
  };
  const createInvoice = () => {
    // A missing contact id spreads to nothing, so the route gets no `contactId` parameter at all.
    const contactId = order.client?.id;
    router.push({ pathname: '/new-invoice', params: { orderId, ...(contactId && { contactId }) } });
  };

  return (
    <>
      <View style={styles.head}>
        <Text style={[text.caption, styles.caption]} role="heading">
          Payments
        </Text>
        <Button
          title="Register payment"
          label="Register a payment"
          icon="add"
          compact
          disabled={actions.rest}
          onPress={registerPayment}
        />
        <IconButton
          atEdge
          icon="sync-outline"
          label="Sync with QuickBooks"
          busy={qb.refreshing}
          onPress={refreshAll}
        />
      </View>
      <OrderInvoices
        qb={qb}
        local={local}
        order={order}
        actions={actions}
        refreshAll={refreshAll}
        onSendLink={(id) => setSheet({ mode: 'send', id, about: `Order #${orderId}` })}
        onRecordPayment={pay}
      />
      {receipts.length > 0 && (
        <ReceiptsCard
          receipts={receipts}
          onSend={(id) => setSheet({ mode: 'receipt', id, about: `Receipt #${id}` })}
        />
      )}
      {documents.length > 0 && (
        <FilesSection
          title="Invoices & quotes"
          files={documents}
          emptyLabel="No financial documents."
        />
      )}
      <PaymentSheet
        open={sheet}
        order={order}
        payments={own.payments}
        onClose={() => setSheet(null)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.md,
  },
  caption: { flex: 1 },
});
