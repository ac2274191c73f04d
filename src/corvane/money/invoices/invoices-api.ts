import { api } from '@/core/api/client';
import { ifStillSo } from '@/corvane/kit/data/still-so';
import type { CcEmails, Invoice } from '@/corvane/records/invoices/invoice';
import { invoiceNow } from '@/corvane/records/invoices/read-invoice';

/** Emails an invoice, unless the customer's address has changed since the user saw it in `shown`. */
export const sendInvoice = (shown: Invoice, cc_emails: CcEmails) =>
  ifStillSo(
    invoiceNow(shown.id),
    shown,
    ({ client }) => client?.user?.email,
    () => api.post('admin/send-invoice', { invoice_id: shown.id, cc_emails }),
  );
