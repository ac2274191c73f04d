/*
 * Checks the figures shown for invoices, the choice of source for an order's payments, and whether
 * a payment can be registered. Cases list only the fields that matter, so a field left out stands
 * for one that the response lacks.
 */
import type { Invoice } from './invoice';
import { invoiceFigures, itemTexts, paidShare } from './invoice-figures';
import {
  invoiceDue,
  invoicePaid,
  PAYMENTS_UNAVAILABLE,
  resolvePaymentsView,
  resolveRegisterPayment,
} from './payments-view';

const invoice = (fields: Partial<Invoice>): Invoice => ({ id: 57, ...fields });

// Columns: fields, paid share in percent, and the figures. A reported 0 percent loses to 50 paid
// of 200, which is 25; 140 is capped at 100; a total of 0 has no share, hence null.
test.each([
  ['paid in full', { invoice_status: 'Paid', total: 500 }, 100, ['$500.00', '$0.00', '—']],
  [
    'paid, for somebody who may not see prices',
    { invoice_status: 'paid', order_id: 1042 },
    100,
    ['—', '—', '#1042'],
  ],
  [
    'paid in part',
    { total: '200', total_paid: 50, remaining_balance: 150, payment_percentage: 0 },
    25,
    ['$50.00', '$150.00', '—'],
  ],
  ['more than all of it', { payment_percentage: 140 }, 100, ['—', '—', '—']],
  ['for nothing', { total: 0, total_paid: 0 }, null, ['$0.00', '—', '—']],
])('an invoice %s', (_, fields, share, figures) => {
  expect(paidShare(invoice(fields))).toBe(share);
  expect(invoiceFigures(invoice(fields)).map(([, value]) => value)).toEqual(figures);
});

// Without a total, 3 × 20 gives $60.00; a given total is shown as it is. An unknown price gives a
// dash, not zero.
test.each([
  [{ quantity: '3', price: '20' }, ['Item 1', 'Qty 3  ·  $20.00 ea', '$60.00']],
  [{ name: 'Bench', quantity: 0, price: 20 }, ['Bench', '$20.00 ea', '$0.00']],
  [{ description: 'Delivery', qty: 1 }, ['Delivery', 'Qty 1', '—']],
  [{ name: 'Booth', quantity: 2, total: 900 }, ['Booth', 'Qty 2', '$900.00']],
])('the row of %j', (item, texts) => {
  // Compares by position, so the key order of the returned object matters.
  expect(Object.values(itemTexts(item, 0))).toEqual(texts);
});

/**
 * Null means that a source gave no answer, unlike a count of 0, which can lead to 'empty'.
 */
const silence = { qb: null, local: null, localError: null, qbError: null, envelopeInvoiceCount: 0 };

test.each([
  ['QuickBooks lists some', { qb: { connected: true, invoiceCount: 3 } }, 'quickbooks'],
  [
    'QuickBooks is not connected',
    { qb: { connected: false, invoiceCount: 3 }, local: { invoiceCount: 2 } },
    'payments-endpoint',
  ],
  [
    'only the order knows of one',
    { local: { invoiceCount: 0 }, envelopeInvoiceCount: 1 },
    'order-envelope',
  ],
  ['there are none', { local: { invoiceCount: 0 }, qbError: 'Down' }, 'empty'],
  ['nothing answers', {}, PAYMENTS_UNAVAILABLE],
  [
    'nothing answers, with reasons',
    { localError: 'Down', qbError: 'Out' },
    `${PAYMENTS_UNAVAILABLE}\n\nDown`,
  ],
])('what an order’s payments show when %s', (_, answers, shown) => {
  expect(Object.values(resolvePaymentsView({ ...silence, ...answers }))).toContain(shown);
});

test('a payment needs an invoice, and says when nobody knows of one', () => {
  // 0 still counts as an id; a truthiness check would break this.
  expect(resolveRegisterPayment({ invoiceId: 0, local: null })).toEqual({
    kind: 'open',
    invoiceId: 0,
  });
  const titleFor = (local: { invoiceCount: number } | null) =>
    resolveRegisterPayment({ invoiceId: null, local });
  expect(titleFor(null)).toMatchObject({ title: "Couldn't check invoices" });
  expect(titleFor({ invoiceCount: 0 })).toMatchObject({ title: 'No invoice' });
});

test('the server’s figures win over sums made here, when they are figures', () => {
  // '0' is a figure and beats the sum of 50, but '' isn't one.
  expect([
    invoicePaid(invoice({ total_paid: '0' }), 50),
    invoicePaid(invoice({ total_paid: '' }), 50),
  ]).toEqual([0, 50]);
  // 100 less 120 would be -20, but the amount due stops at 0.
  expect([
    invoiceDue(invoice({}), 100, 120),
    invoiceDue(invoice({ remaining_balance: 7 }), 100, 120),
  ]).toEqual([0, 7]);
});
