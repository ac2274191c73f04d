import { formatMoney } from '@/corvane/kit/format/money';
import { formatDate } from '@/corvane/kit/format/written-dates';
import { subtotalOf } from '@/corvane/money/items/item';
import type { CcEmails, Invoice, QbSyncStatus } from '@/corvane/records/invoices/invoice';
import type { PaymentEntry } from '@/corvane/records/invoices/record-payment';

import { checkFields, found, nextId, refuse, rowById } from '../answers';
import type { Books } from '../books';
import { worthOf, worthWithoutAmounts, type FirmInvoice } from '../books/firm-invoices';
import { ago, day, FIRM_ZONE, firmDay, serverTime } from '../clock';
import { sendFile } from '../file-content';
import { listAnswer, sentFields } from '../firm-records';
import { receiptAddress } from '../receipt-files';
import type { Api, Ctx, World } from '../types';
import { customerOfSale } from './firm-orders';
import { cartLines, fillCart, productOf } from './item-cart';
import { seesAmounts } from './role-permissions';

export const seed = ({ firm }: Books): FirmInvoice[] => firm.invoices;

/** An invoice as sent to the app, with the current data of the records that it refers to. */
export function invoiceRecord(c: Ctx, invoice: FirmInvoice): Invoice {
  const { id, order_id, created_at, due_date, items, receipts } = invoice;
  const { client, client_name, company_name } = customerOfSale(c.get('world'), invoice);
  const shown = seesAmounts(c);
  return {
    ...(shown ? worthOf(invoice) : worthWithoutAmounts(invoice)),
    id,
    number: id,
    invoice_number: `I-${id}`,
    order_id,
    client: client && { ...client, company_name },
    client_name,
    company_name,
    created_at,
    due_date,
    items: shown ? items : items.map(({ price: _, ...item }) => item),
    receipts: shown
      ? receipts.map((receipt) => ({
          ...receipt,
          receipt_file: { url: receiptAddress(c, receipt.id) },
        }))
      : [],
  };
}

/** The status of an invoice's copy in QuickBooks, which always matches the invoice. */
function copyOf(c: Ctx, invoice: FirmInvoice): QbSyncStatus {
  const { id, quickbooks } = invoice;
  if (!quickbooks) return { qb_connected: true, has_qb_link: false };
  const { invoice_status, total, remaining_balance } = worthOf(invoice);
  const amounts = seesAmounts(c) && { qb_total: total, qb_balance: remaining_balance };
  return {
    qb_connected: true,
    has_qb_link: true,
    qb_invoice_id: quickbooks.id,
    external_status: invoice_status,
    doc_number: String(id),
    ...amounts,
    external_created_at: quickbooks.created_at,
    last_synced_at: serverTime(),
    email_status: quickbooks.emailed ? 'delivered' : null,
  };
}

const askedInvoice = (c: Ctx, id: unknown) =>
  found(c.get('world').invoices.find((invoice) => invoice.id === Number(id)));

/** Logs a mail for each recipient. Nothing is really sent. */
export function noteMail(c: Ctx, subject: string, { client, admins }: CcEmails) {
  const { deliveries } = c.get('world').firmLogs;
  const addresses = [...client, ...admins];
  checkFields({ cc_emails: !addresses.length && 'Choose at least one recipient.' });
  for (const recipient_email of addresses) {
    const id = nextId(deliveries as { id: number }[]);
    const created_at = serverTime();
    deliveries.unshift({
      id,
      channel: 'email',
      subject,
      status: 'sent',
      recipient_email,
      created_at,
    });
  }
}

/** Adds a payment to its invoice and to the dashboard's figures. */
function addPayment(world: World, invoice: FirmInvoice, entry: PaymentEntry) {
  const { firmSales, firmOrders, invoices, companies } = world;
  const { amount, payment_method, payment_ref_num: reference } = entry;
  const id = nextId(invoices.flatMap(({ receipts }) => receipts));
  const about = { payment_method, reference, created_at: ago() };
  const payment = { ...about, id, invoice_id: invoice.id, total: amount };
  invoice.receipts.unshift(payment);
  // The first payment for an order marks the start of its design work.
  const order = firmOrders.orders.find((one) => one.id === invoice.order_id);
  if (order) order.design_started_at ??= serverTime();
  firmSales.receipts.unshift({
    receipt_id: id,
    client_name: companies.find((company) => company.id === invoice.company_id)?.name,
    order_id: invoice.order_id,
    status: invoice.invoice_type === 'Security Deposit' ? 'Deposit' : 'Balance',
    amount,
    paid_at: payment.created_at,
    day: day(0, FIRM_ZONE),
  });
}

type SentInvoice = {
  client_id: number;
  order_id: number | '';
  invoice_type: string;
  cc_email: string[];
};

/** Creates an invoice from the lines in the cart, and empties the cart. */
function makeInvoice(c: Ctx): FirmInvoice {
  const world = c.get('world');
  const { client_id, order_id, invoice_type, cc_email } = sentFields<SentInvoice>(c);
  const client = world.contacts.find(({ id }) => id === client_id);
  const lines = cartLines(c);
  checkFields({
    client_id: !client && 'Choose a customer.',
    items: !lines.length && 'Add at least one item.',
  });
  const id = nextId(world.invoices);
  const items = lines.map((line) => ({
    id: line.id,
    product: { name: productOf(world, line).name },
    quantity: Number(line.quantity),
    price: Number(line.price),
  }));
  const invoice: FirmInvoice = {
    id,
    invoice_type,
    order_id: order_id || null,
    person_id: client_id,
    company_id: client!.company?.id ?? 0,
    admin_person_id: c.get('account').personId,
    total: subtotalOf(items),
    created_at: serverTime(),
    due_date: day(30, FIRM_ZONE),
    is_void: false,
    items,
    receipts: [],
    quickbooks: null,
  };
  world.invoices.unshift(invoice);
  fillCart(c, []);
  if (cc_email.length) noteMail(c, `Invoice #${id}`, { client: cc_email, admins: [] });
  return invoice;
}

/** Receipts need no session, because PDF viewers don't send one. */
export function openPaths(api: Api) {
  api.get('/admin/receipts/:name', (c) => {
    const id = parseInt(c.req.param('name'), 10);
    const { invoices, companies } = c.get('world');
    const invoice = found(invoices.find(({ receipts }) => receipts.some((one) => one.id === id)));
    const { total, payment_method, created_at } = invoice.receipts.find((one) => one.id === id)!;
    const company = companies.find((one) => one.id === invoice.company_id);
    const lines = [
      `Received from ${company?.name}`,
      `${formatMoney(total)} by ${payment_method}, ${formatDate(firmDay(created_at))}`,
      `For invoice #${invoice.id}`,
    ];
    return sendFile(c, { kind: 'pdf', title: `Receipt ${id}`, lines }, 'application/pdf');
  });
}

export function paths(api: Api) {
  api.get('/admin/invoices', (c) =>
    listAnswer(c, c.get('world').invoices, { shown: (invoice) => invoiceRecord(c, invoice) }),
  );

  api.get('/admin/get-invoice/:id', (c) => {
    const invoice = rowById(c, c.get('world').invoices);
    return c.json({
      data: { invoice: invoiceRecord(c, invoice), qb_sync_status: copyOf(c, invoice) },
    });
  });

  api.post('/admin/process-invoice', (c) => c.json({ data: { id: makeInvoice(c).id } }));

  api.post('/admin/send-invoice', (c) => {
    const { invoice_id, cc_emails } = sentFields(c);
    const { id } = askedInvoice(c, invoice_id);
    noteMail(c, `Invoice #${id}`, cc_emails);
    return c.json({ success: true });
  });

  api.post('/admin/invoice/process-partial-payment', (c) => {
    const entry = sentFields<PaymentEntry & { invoice_id: number; cc_emails: CcEmails }>(c);
    const invoice = askedInvoice(c, entry.invoice_id);
    checkFields({ amount: !(entry.amount > 0) && 'The amount must be greater than 0.' });
    if (invoice.is_void) refuse(422, 'This invoice is void.');
    addPayment(c.get('world'), invoice, entry);
    if (entry.send_email && entry.cc_emails.client.length) {
      noteMail(c, `Receipt for invoice #${invoice.id}`, entry.cc_emails);
    }
    return c.json({ success: true });
  });

  api.post('/admin/quickbooks/invoices/:id/force-sync', (c) => {
    const { id } = rowById(c, c.get('world').invoices);
    return c.json({ data: { message: `Invoice #${id} is up to date in QuickBooks.` } });
  });

  api.post('/admin/order/:order/quickbooks-invoices/:id/recreate', (c) => {
    const invoice = rowById(c, c.get('world').invoices);
    if (invoice.quickbooks) refuse(422, 'QuickBooks has this invoice already.');
    invoice.quickbooks = { id: 88_000 + invoice.id, emailed: false, created_at: serverTime() };
    return c.json({ data: { message: `Invoice #${invoice.id} is in QuickBooks now.` } });
  });

  api.post('/admin/order/:order/quickbooks-invoices/:id/send', (c) => {
    const { invoices } = c.get('world');
    const copy = found(
      invoices.find(({ quickbooks }) => quickbooks?.id === Number(c.req.param('id')))?.quickbooks,
    );
    copy.emailed = true;
    return c.json({ success: true });
  });
}
