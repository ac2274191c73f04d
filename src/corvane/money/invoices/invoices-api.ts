import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import type { CcEmails } from '@/corvane/records/invoices/invoice';
import { createInQuickBooks } from '@/corvane/records/invoices/quickbooks';

export const sendInvoice = (invoice_id: number, cc_emails: CcEmails) =>
  api.post('admin/send-invoice', { invoice_id, cc_emails });

type Id = number | string;

/** Brings the copy in QuickBooks up to date. Resolves to what the server says about it. */
export const syncCopy = async (invoiceId: Id) =>
  messageIn(await api.post(path`admin/quickbooks/invoices/${invoiceId}/force-sync`, {}));

/** Makes a copy in QuickBooks, which knows invoices by their orders. */
export const makeCopy = async (orderId: Id, invoiceId: Id) =>
  messageIn(await createInQuickBooks(orderId, invoiceId));

const messageIn = ({ data }: { data: any }): string | undefined => data?.data?.message;
