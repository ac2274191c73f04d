import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import type { CcEmails } from '@/corvane/records/invoices/invoice';

type Id = number | string;

/** Who is written to, and the space that it was asked for in. */
type Mail = { cc_emails: CcEmails; workstation_id?: number };

export const qbInvoicesPath = (orderId: string) =>
  path`admin/order/${orderId}/quickbooks-customer-invoices`;
export const paymentsPath = (orderId: string) => path`admin/orders/${orderId}/payments`;

/** Has QuickBooks write to whom one chose. Named by the way to pay, not by the invoice. */
export const sendPaymentLink = (paymentId: Id, mail: Mail) =>
  api.post(path`admin/quickbooks/invoices/${paymentId}/send`, mail);

export const sendReceipt = (receipt_id: string, mail: Mail) =>
  api.post('admin/send-receipt', { receipt_id, ...mail });
