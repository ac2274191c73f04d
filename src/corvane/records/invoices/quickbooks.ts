import { api } from '@/core/api/client';
import { path } from '@/core/api/path';

type Id = number | string;

/** Makes QuickBooks' copy of an invoice. Named by the firm's own id: QuickBooks has none yet. */
export const createInQuickBooks = (orderId: Id, invoiceId: Id) =>
  api.post(path`admin/order/${orderId}/quickbooks-invoices/${invoiceId}/recreate`, {});

/** Has QuickBooks write to the customer. Named by QuickBooks' id. */
export const emailFromQuickBooks = (orderId: Id, qbInvoiceId: Id) =>
  api.post(path`admin/order/${orderId}/quickbooks-invoices/${qbInvoiceId}/send`, {});
