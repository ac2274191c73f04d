import { carryOut } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';

import { invoicePath, selectInvoice } from './read-invoice';

type Id = number | string;

/** Makes QuickBooks' copy of an invoice. Named by the firm's own id: QuickBooks has none yet. */
export async function createInQuickBooks(orderId: Id, invoiceId: Id): Promise<unknown> {
  const address = path`admin/order/${orderId}/quickbooks-invoices/${invoiceId}/recreate`;
  let said: unknown;
  const create = async () => {
    said = (await api.post(address)).data;
  };
  await carryOut(invoicePath(invoiceId), create, isInQuickBooks);
  return said;
}

/** Takes it out there. Named by the firm's own id. */
export const deleteInQuickBooks = (invoice_id: Id): Promise<void> =>
  carryOut(
    invoicePath(invoice_id),
    () => api.delete('admin/quickbooks/delete-invoice', { data: { invoice_id } }),
    (now) => !isInQuickBooks(now),
  );

const isInQuickBooks = (now: unknown): boolean => !!selectInvoice(now)?.qb?.has_qb_link;

/** Has QuickBooks write to the customer. Named by QuickBooks' id. */
export const emailFromQuickBooks = (orderId: Id, qbInvoiceId: Id) =>
  api.post(path`admin/order/${orderId}/quickbooks-invoices/${qbInvoiceId}/send`);
