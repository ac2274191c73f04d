import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import type { CcEmails } from '@/corvane/records/invoices/invoice';

type Id = number | string;

export const qbInvoicesPath = (orderId: string) =>
  path`admin/order/${orderId}/quickbooks-customer-invoices`;
export const paymentsPath = (orderId: string) => path`admin/orders/${orderId}/payments`;

/**
 * Has QuickBooks mail a payment link. Takes the payment method's `payment_id`, not the invoice's
 * id.
 */
export const sendPaymentLink = (paymentId: Id, cc_emails: CcEmails) =>
  api.post(path`admin/quickbooks/invoices/${paymentId}/send`, { cc_emails });

export const sendReceipt = (receipt_id: string, cc_emails: CcEmails) =>
  api.post('admin/send-receipt', { receipt_id, cc_emails });
