import { carryOut } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';

import { invoicePath, selectInvoice } from './read-invoice';

type Id = number | string;

/**
 * Creates an invoice in QuickBooks, by the firm's own id. `inactiveId` is QuickBooks' id of an inactive copy
 * that the invoice is still linked to: that link doesn't prove that a new copy was created.
 */
export async function createInQuickBooks(
  orderId: Id,
  invoiceId: Id,
  inactiveId?: Id | null,
): Promise<unknown> {
  const address = path`admin/order/${orderId}/quickbooks-invoices/${invoiceId}/recreate`;
  let said: unknown;
  const create = async () => {
    said = (await api.post(address)).data;
  };
  await carryOut(invoicePath(invoiceId), create, (now) => {
    const qb = selectInvoice(now)?.qb;
    if (!qb?.has_qb_link) return false;
    return !inactiveId || (!!qb.qb_invoice_id && String(qb.qb_invoice_id) !== String(inactiveId));
  });
  return said;
}

/** Deletes an invoice in QuickBooks, by the firm's own id. */
export const deleteInQuickBooks = (invoice_id: Id): Promise<void> =>
  carryOut(
    invoicePath(invoice_id),
    () => api.delete('admin/quickbooks/delete-invoice', { data: { invoice_id } }),
    (now) => {
      const qb = selectInvoice(now)?.qb;
      return !!qb && !qb.has_qb_link;
    },
  );

/** Has QuickBooks e-mail an invoice to the customer, by QuickBooks' id. */
export const emailFromQuickBooks = (orderId: Id, qbInvoiceId: Id) =>
  api.post(path`admin/order/${orderId}/quickbooks-invoices/${qbInvoiceId}/send`);
