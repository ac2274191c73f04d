import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { stillSo } from '@/corvane/kit/data/still-so';
import type { CcEmails, Invoice } from '@/corvane/records/invoices/invoice';
import { createInQuickBooks } from '@/corvane/records/invoices/quickbooks';
import { invoiceNow } from '@/corvane/records/invoices/read-invoice';

/** Mails it. `shown` is what the person went by. */
export async function sendInvoice(shown: Invoice, cc_emails: CcEmails): Promise<void> {
  await stillSo(invoiceNow(shown.id), shown, ({ client }) => client?.user?.email);
  await api.post('admin/send-invoice', { invoice_id: shown.id, cc_emails });
}

type Id = number | string;

/** Brings the copy in QuickBooks up to date. Resolves to what the server says about it. */
export const syncCopy = async (invoiceId: Id) =>
  messageIn((await api.post(path`admin/quickbooks/invoices/${invoiceId}/force-sync`, {})).data);

/** Makes a copy in QuickBooks, which knows invoices by their orders. */
export const makeCopy = async (orderId: Id, invoiceId: Id) =>
  messageIn(await createInQuickBooks(orderId, invoiceId));

const messageIn = (body: any): string | undefined => body?.data?.message;
