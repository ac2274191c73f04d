/*
 * Reports what has been invoiced and paid for an order, in a QuickBooks view and a payments view,
 * and serves the page where customers pay. Both views begin with askedOrder, convert each invoice
 * and add totals. Void invoices are missing from the QuickBooks view; the payments view lists them
 * but leaves them out of its sums. Other routes take an invoice out of QuickBooks or note the
 * mailing of an invoice or receipt.
 */
import { html } from 'hono/html';

import { sumOf } from '@/core/format/cents';
import { formatMoney } from '@/corvane/kit/format/money';
import type {
  OrderPayments,
  QbCustomerInvoices,
  QbInvoice,
} from '@/corvane/production/orders/payments/order-payments';
import type { Invoice } from '@/corvane/records/invoices/invoice';

import { addressIn, found, rowById } from '../answers';
import { worthOf, type FirmInvoice } from '../books/firm-invoices';
import { firmDay } from '../clock';
import { PAGE_HEADERS, webPage } from '../documents/web-page';
import { sentFields } from '../firm-records';
import type { Api, Ctx } from '../types';
import { invoiceRecord, noteMail } from './invoices';
import { onlyWithAmounts } from './role-permissions';

/**
 * Maps an invoice's status to the word used for it in the QuickBooks view. A status without an
 * entry gives undefined.
 */
const STATES: Record<string, string> = {
  Paid: 'paid',
  Pending: 'pending',
  'Partially Paid': 'partial',
  Overdue: 'overdue',
};

/** The order in the request's path. `all` are its invoices, `valid` those that aren't void. */
function askedOrder(c: Ctx) {
  // Guards both views of an order's payments, since each gets its invoices through this function.
  onlyWithAmounts(c);
  const { firmOrders, invoices } = c.get('world');
  const order = rowById(c, firmOrders.orders);
  const all = invoices.filter(({ order_id }) => order_id === order.id);
  return { order, all, valid: all.filter(({ is_void }) => !is_void) };
}

/** Whether an order is paid through links. QuickBooks doesn't list the invoices of such orders. */
const isBilledByLink = ({ id }: { id: number }) => id % 4 === 1;

const paidOf = (invoices: FirmInvoice[]) =>
  sumOf(invoices.map((invoice) => worthOf(invoice).total_paid));

const payPage = (c: Ctx, { id }: FirmInvoice) => addressIn(c, `/pay-invoice/${id}`);

/**
 * An invoice outside QuickBooks is still described, with the status not_synced and without a
 * document number, mail status or payment link. For the others, the link is present only while
 * something remains to be paid. Times of the invoice and its receipts become days in the firm's
 * time zone, which can differ from the UTC date.
 */
function inQuickBooks(c: Ctx, invoice: FirmInvoice): QbInvoice {
  const { id, invoice_type, quickbooks, created_at, due_date, receipts } = invoice;
  const { invoice_status, total, total_paid, remaining_balance } = worthOf(invoice);
  return {
    ...{ total, paid: total_paid, balance: remaining_balance },
    local_invoice_id: id,
    qb_invoice_id: quickbooks?.id,
    doc_number: quickbooks && `INV-${id}`,
    status: quickbooks ? STATES[invoice_status] : 'not_synced',
    invoice_status,
    txn_date: firmDay(created_at),
    due_date,
    type: invoice_type,
    email_status: quickbooks && (quickbooks.emailed ? 'EmailSent' : 'NotSet'),
    payment_link: quickbooks && remaining_balance > 0 ? payPage(c, invoice) : null,
    payments: receipts.map((payment) => ({
      id: payment.id,
      txn_date: firmDay(payment.created_at),
      method: payment.payment_method,
      ref_num: payment.reference,
      amount: payment.total,
    })),
  };
}

/**
 * Extends the common invoice record with its one way to pay, through QuickBooks. Without a
 * QuickBooks entry, payment_methods takes on that empty value instead of a list. The method counts
 * as completed once no balance above zero remains.
 */
function withWaysToPay(c: Ctx, invoice: FirmInvoice): Invoice {
  const { remaining_balance: amount } = worthOf(invoice);
  const { quickbooks } = invoice;
  return {
    ...invoiceRecord(c, invoice),
    payment_methods: quickbooks && [
      {
        id: quickbooks.id,
        payment_id: quickbooks.id,
        payment_type: 'QuickBooks',
        payment_link: payPage(c, invoice),
        status: amount > 0 ? 'Pending' : 'Completed',
        amount,
      },
    ],
  };
}

/**
 * Registers the page that the links from payPage lead to, so its path has to match the one built
 * there.
 */
export function openPaths(api: Api) {
  api.get('/pay-invoice/:id', (c) => {
    const invoice = rowById(c, c.get('world').invoices);
    const content = html`<h1>Invoice #${invoice.id}</h1>
      <p>${formatMoney(worthOf(invoice).remaining_balance)} to be paid</p>
      <p>Here customers pay by card or from their bank.</p>`;
    return c.html(webPage(`Invoice #${invoice.id}`, '#2ca01c', content, 'en'), 200, PAGE_HEADERS);
  });
}

export function paths(api: Api) {
  api.get('/admin/order/:id/quickbooks-customer-invoices', (c) => {
    const { order, valid } = askedOrder(c);
    // An order with id 5 or 9 leaves a remainder of 1 when divided by 4, so it lists no invoices
    // here. Its paid amount is then zero and its balance the full total.
    const listed = isBilledByLink(order) ? [] : valid;
    // Uses the order's total, not the sum of its invoices: parts of it may not be invoiced yet.
    const total = Number(order.total);
    const paid = paidOf(listed);
    // Subtracts by summing a negative amount, so the balance goes through the same function as the
    // other sums: a total of 900 with 400 paid leaves 500.
    const totals = { total, paid, balance: sumOf([total, -paid]) };
    const data: QbCustomerInvoices = {
      connected: true,
      invoices: listed.map((invoice) => inQuickBooks(c, invoice)),
      totals,
    };
    return c.json({ data });
  });

  api.get('/admin/orders/:id/payments', (c) => {
    const { order, all, valid } = askedOrder(c);
    const total = Number(order.total);
    const total_invoiced = sumOf(valid.map((invoice) => invoice.total));
    const total_paid = paidOf(valid);
    // The balance compares the order with what was paid, the discrepancy with what was invoiced.
    // For a total of 900 with 600 invoiced and 400 paid, the balance is 500 and the discrepancy
    // 300. The discrepancy is negative if more was invoiced than ordered.
    const summary = {
      total,
      total_invoiced,
      total_paid,
      remaining_balance: sumOf([total, -total_paid]),
      has_discrepancy: total !== total_invoiced,
      order_vs_invoiced_discrepancy: sumOf([total, -total_invoiced]),
    };
    const data: OrderPayments = {
      invoices: all.map((invoice) => withWaysToPay(c, invoice)),
      summary,
    };
    return c.json({ data });
  });

  // Finds an invoice by a test that the route supplies, since the requests below name it by its
  // own id, its QuickBooks id or one of its receipts.
  const sentInvoice = (c: Ctx, isIt: (invoice: FirmInvoice) => boolean) =>
    found(c.get('world').invoices.find(isIt));

  api.delete('/admin/quickbooks/delete-invoice', (c) => {
    const { invoice_id } = sentFields(c);
    // Only an invoice that is in QuickBooks matches, so deleting it twice finds nothing the second
    // time. The invoice itself stays in the world and is reported as not_synced from then on.
    sentInvoice(c, ({ id, quickbooks }) => id === invoice_id && !!quickbooks).quickbooks = null;
    return c.json({ success: true });
  });

  api.post('/admin/quickbooks/invoices/:payment/send', (c) => {
    // This is the QuickBooks id, which withWaysToPay hands out as payment_id, and not the
    // invoice's own id.
    const payment = Number(c.req.param('payment'));
    const invoice = sentInvoice(c, ({ quickbooks }) => quickbooks?.id === payment);
    noteMail(c, `Invoice #${invoice.id}`, sentFields(c).cc_emails);
    // Makes inQuickBooks report the invoice as EmailSent. The entry can't be null here, because
    // the search above matched its id.
    invoice.quickbooks!.emailed = true;
    return c.json({ success: true });
  });

  api.post('/admin/send-receipt', (c) => {
    const { receipt_id, cc_emails } = sentFields(c);
    // The result isn't needed: the call makes sure that some invoice has this receipt before a
    // mail is noted. Ids are compared as text because receipt_id is expected as text.
    sentInvoice(c, ({ receipts }) => receipts.some(({ id }) => String(id) === receipt_id));
    noteMail(c, `Receipt #${receipt_id}`, cc_emails);
    return c.json({ success: true });
  });
}
