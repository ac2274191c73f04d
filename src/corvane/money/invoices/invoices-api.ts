import { api } from '@/core/api/client';
import { stillSo } from '@/corvane/kit/data/still-so';
import type { CcEmails, Invoice } from '@/corvane/records/invoices/invoice';
import { invoiceNow } from '@/corvane/records/invoices/read-invoice';

/** Mails it. `shown` is what the person went by. */
export async function sendInvoice(
  shown: Invoice,
  cc_emails: CcEmails,
  workstation_id: number | null,
): Promise<void> {
  await stillSo(invoiceNow(shown.id), shown, ({ client }) => client?.user?.email);
  await api.post('admin/send-invoice', { invoice_id: shown.id, cc_emails, workstation_id });
}
