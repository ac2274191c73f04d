import { dataOf, recordsOf } from '@/core/api/answers';
import type { Amount } from '@/corvane/kit/format/money';
import type { Invoice } from '@/corvane/records/invoices/invoice';

/** An order's invoice with its data from QuickBooks. */
export type QbInvoice = {
  /** The invoice's id on the firm's server. */
  local_invoice_id?: number | null;
  /** The invoice's id in QuickBooks, if it exists there. */
  qb_invoice_id?: number | string | null;
  doc_number?: string | number | null;
  /** The invoice's status in QuickBooks, such as "paid" or "not_synced". */
  status?: string | null;
  invoice_status?: string | null;
  total?: Amount;
  paid?: Amount;
  balance?: Amount;
  txn_date?: string | null;
  due_date?: string | null;
  type?: string | null;
  /** "EmailSent" once QuickBooks has emailed the invoice to the customer. */
  email_status?: string | null;
  /** QuickBooks' page where the customer can pay. */
  payment_link?: string | null;
  payments?: QbPayment[] | null;
};

export type QbPayment = {
  id?: number | string;
  txn_date?: string | null;
  method?: string | null;
  ref_num?: string | null;
  amount?: Amount;
};

export type QbCustomerInvoices = {
  /** Whether the firm has linked its QuickBooks account. */
  connected?: boolean;
  invoices: QbInvoice[];
  totals?: { total?: Amount; paid?: Amount; balance?: Amount } | null;
};

/** An order's invoices as the firm's own server has them. */
export type OrderPayments = {
  invoices: Invoice[];
  summary?: {
    total?: Amount;
    total_invoiced?: Amount;
    total_paid?: Amount;
    remaining_balance?: Amount;
    /** True if the invoices' total differs from the order's. */
    has_discrepancy?: boolean;
    order_vs_invoiced_discrepancy?: Amount;
  } | null;
};

/** Parses both the QuickBooks and the payments response. Throws if there is no data. */
export function selectInvoices<Answer extends { invoices: object[] }>(body: unknown): Answer {
  const data = dataOf<Answer>(body);
  return { ...data, invoices: recordsOf(data.invoices) };
}
