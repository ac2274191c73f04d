import { carryOut } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';

import { invoicePath, selectInvoice } from './read-invoice';

type Id = number | string;

/**
 * Creates an invoice in QuickBooks. `invoiceId` is its id on the firm's server. `inactiveId` is the
 * QuickBooks id of an inactive copy, to which the invoice may still be linked: that link doesn't prove
 * success.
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

/** Deletes an invoice from QuickBooks. `invoice_id` is its id on the firm's server. */
export const deleteInQuickBooks = (invoice_id: Id): Promise<void> =>
  carryOut(
    invoicePath(invoice_id),
    () => api.delete('admin/quickbooks/delete-invoice', { data: { invoice_id } }),
    (now) => {
      const qb = selectInvoice(now)?.qb;
      return !!qb && !qb.has_qb_link;
    },
  );

/** Has QuickBooks email an invoice to the customer. `qbInvoiceId` is the invoice's id in QuickBooks. */
export const emailFromQuickBooks = (orderId: Id, qbInvoiceId: Id) =>
  api.post(path`admin/order/${orderId}/quickbooks-invoices/${qbInvoiceId}/send`);
