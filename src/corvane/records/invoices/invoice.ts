import type { Amount } from '@/corvane/kit/format/money';
import type { Contact } from '@/corvane/records/contacts/contact';

/** The email addresses that a document is sent to: the customer's and the firm's own. */
export type CcEmails = { client: string[]; admins: string[] };

/** A received payment. The names of the fields for amount and method depend on the endpoint. */
export type Payment = {
  id?: number;
  invoice_id?: number | null;
  total?: Amount;
  total_amount?: Amount;
  amount?: Amount;
  payment_amount?: Amount;
  /** The payment date. */
  txn_date?: string | null;
  payment_method?: string | null;
  method?: string | null;
  /** The bank's reference or the cheque number. */
  reference?: string | null;
  ref_num?: string | null;
  status?: string | null;
  created_at?: string | null;
  receipt_file?: { url?: string | null } | null;
};

/** A way to pay an invoice, such as a payment page of QuickBooks. */
export type InvoicePaymentMethod = {
  id?: number | string;
  /** The id to send to the server to have QuickBooks email the payment link. */
  payment_id?: number | string | null;
  payment_link?: string | null;
  metadata?: { payment_link?: string | null } | null;
  payment_type?: string | null;
  method?: string | null;
  amount?: Amount;
  status?: string | null;
};

/** A line item of an invoice. The names of its fields depend on what the invoice was created from. */
export type InvoiceItem = {
  id?: number | string;
  name?: string | null;
  description?: string | null;
  product?: { name?: string | null } | null;
  quantity?: Amount;
  qty?: Amount;
  unit_price?: Amount;
  price?: Amount;
  total?: Amount;
};

export type Invoice = {
  id: number;
  /** The invoice's id, in responses that don't return it as `id`. */
  invoice_id?: number | null;
  number?: string | number | null;
  /** The invoice's reference in lists and searches. */
  invoice_number?: string | null;
  invoice_status?: string | null;
  /** The invoice's status in lists, which don't return it as `invoice_status`. */
  status?: string | null;
  client?: Partial<Contact> | null;
  client_name?: string | null;
  company_name?: string | null;
  order_id?: number | null;
  order?: { items?: InvoiceItem[] | null } | null;
  items?: InvoiceItem[] | null;
  products?: InvoiceItem[] | null;
  /** Amounts are absent for users who may not see prices. Absent doesn't mean zero. */
  total?: Amount;
  /** The total amount, in lists that don't return it as `total`. */
  amount?: Amount;
  total_paid?: Amount;
  remaining_balance?: Amount;
  /** The paid share of the total, in percent. */
  payment_percentage?: Amount;
  created_at?: string | null;
  due_date?: string | null;
  invoice_expiration?: string | null;
  receipts?: Payment[] | null;
  payment_methods?: InvoicePaymentMethod[] | null;
};

/** An invoice's state in QuickBooks. Responses return it next to the invoice. */
export type QbSyncStatus = {
  qb_connected?: boolean;
  has_qb_link?: boolean;
  qb_invoice_id?: string | number | null;
  external_status?: string | null;
  doc_number?: string | null;
  qb_total?: number | null;
  qb_balance?: number | null;
  external_created_at?: string | null;
  last_synced_at?: string | null;
  email_status?: string | null;
  email_opened_at?: string | null;
  email_open_count?: number | null;
  payment_link?: string | null;
};
