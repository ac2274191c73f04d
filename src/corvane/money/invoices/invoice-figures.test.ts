/*
 * Checks the paid share and foot figures of an invoice, and the texts of its line items. Each case
 * gives only the fields it is about.
 */
import type { Invoice } from '@/corvane/records/invoices/invoice';

import { invoiceFigures, itemTexts, paidShare } from './invoice-figures';

const invoice = (fields: Partial<Invoice>): Invoice => ({ id: 57, ...fields });

// In the case paid in part, the percentage of 0 is passed over and the share comes from the
// amounts: 50 / 200 is 25%.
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

test.each([
  [{ quantity: '3', price: '20' }, ['Item 1', 'Qty 3  ·  $20.00 ea', '$60.00']],
  [{ name: 'Bench', quantity: 0, price: 20 }, ['Bench', '$20.00 ea', '$0.00']],
  [{ description: 'Delivery', qty: 1 }, ['Delivery', 'Qty 1', '—']],
  [{ name: 'Booth', quantity: 2, total: 900 }, ['Booth', 'Qty 2', '$900.00']],
])('the row of %j', (item, texts) => {
  // `Object.values` follows the order in which `itemTexts` writes its keys, so reordering them
  // there fails this test.
  expect(Object.values(itemTexts(item, 0))).toEqual(texts);
});
