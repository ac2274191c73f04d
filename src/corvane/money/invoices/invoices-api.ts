import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import type { CcEmails } from '@/corvane/records/invoices/invoice';

export const sendInvoice = (invoice_id: number, cc_emails: CcEmails) =>
  api.post('admin/send-invoice', { invoice_id, cc_emails });

type Id = number | string;

/** QuickBooks writes to the customer itself. The id is the one that it knows the invoice by. */
export const sendQuickBooksCopy = (orderId: Id, copyId: Id) =>
  api.post(path`admin/order/${orderId}/quickbooks-invoices/${copyId}/send`, {});

/** Brings the copy in QuickBooks up to date. Resolves to what the server says about it. */
export const syncCopy = (invoiceId: Id) =>
  askQuickBooks(path`admin/quickbooks/invoices/${invoiceId}/force-sync`);

/** Makes a copy in QuickBooks, which knows invoices by their orders. */
export const makeCopy = (orderId: Id, invoiceId: Id) =>
  askQuickBooks(path`admin/order/${orderId}/quickbooks-invoices/${invoiceId}/recreate`);

async function askQuickBooks(address: string): Promise<string | undefined> {
  const { data } = await api.post(address, {});
  return data?.data?.message;
}
