/*
 * Checks the texts and figures that invoices show in lists and on their own screen, how an answer
 * is read, and the facts shown about QuickBooks.
 */
import { selectInvoice } from '@/corvane/records/invoices/read-invoice';

import { itemRows, openBalance } from './invoice-figures';
import { invoiceDetails, invoiceTitle, searchInvoices } from './invoice-lines';
import { quickBooksFacts } from './quickbooks-facts';

// The cases go down the order of preference for a title. An empty company name is passed over, and
// a last name that the first name already ends with isn't repeated.
test.each([
  [{ company_name: 'Lumen Diner', client_name: 'Ada' }, 'Lumen Diner'],
  [{ company_name: '', client: { name: 'Ada Byrne ', lastname: 'byrne' } }, 'Ada Byrne'],
  [{ client: { name: 'Ada', lastname: 'Byrne' } }, 'Ada Byrne'],
  [{ client: { name: null, lastname: 'Byrne' }, invoice_number: 'I-7' }, 'Byrne'],
  [{ client: {}, invoice_number: 'I-7' }, 'I-7'],
  [{}, 'Invoice #7'],
])('a list calls %j %s', (fields, title) => expect(invoiceTitle({ id: 7, ...fields })).toBe(title));

test('a search looks through titles and numbers', () => {
  // "#12" finds 12 and 123 because any part of the text may match. "CAFÉ 4" finds only 40,
  // whatever the case, and a blank search finds all.
  const rows = [12, 123, 40].map((id) => ({ id, client_name: `Café ${id}`, invoice_number: null }));
  const found = (text: string) => searchInvoices(rows, text).map(({ id }) => id);
  expect([' ', '#12', 'CAFÉ 4', 'x'].map(found)).toEqual([[12, 123, 40], [12, 123], [40], []]);
  const dates = { created_at: '2026-03-05', due_date: '', invoice_expiration: '2026-04-01' };
  expect(invoiceDetails({ id: 7, ...dates })).toBe('Mar 5, 2026\nDue Apr 1, 2026');
});

test('an invoice is read from any envelope, with what is open and what it is for', () => {
  const invoice = { id: 7, receipts: [null] };
  const qb_sync_status = { has_qb_link: true };
  // `qb` is null for an invoice without a sync status. It is undefined where no invoice was found
  // at all, because `selectInvoice` then gives nothing to read it from.
  expect(
    [{ data: { invoice, qb_sync_status } }, { invoice }, invoice, { data: {} }, 'odd'].map(
      (body) => selectInvoice(body)?.qb,
    ),
  ).toEqual([qb_sync_status, null, null, undefined, undefined]);

  // " PAID!" is normalised to "paid", so 0 is due despite the balance of 20. A blank balance is
  // unknown and gives null, not 0.
  const balances = [
    { invoice_status: ' PAID!', remaining_balance: 20 },
    { invoice_status: 'partially_paid', remaining_balance: '20.5' },
    { remaining_balance: ' ' },
  ];
  expect(balances.map((fields) => openBalance({ id: 7, ...fields }))).toEqual([0, 20.5, null]);
  // The empty `items` are skipped and `products` win over the order. The text id gives way to the
  // position 0, the empty name to "Item 1", and a quantity of "0" to undefined.
  const products = [{ id: 'a', product: { name: '' }, quantity: '0', price: 5 }];
  const order = { items: [{ id: 3, product: { name: 'Booth' }, quantity: '2' }] };
  expect(itemRows({ id: 7, items: [], products, order })).toEqual([
    { id: 0, name: 'Item 1', quantity: undefined, price: 5 },
  ]);
  expect(itemRows({ id: 7, products: [], order })).toMatchObject([{ id: 3, quantity: 2 }]);
});

// `toMatchObject` compares only the facts listed here, so others may be present. An open count of
// 0 is left out, but the date alone still means "Yes".
test.each([
  [{}, { Status: 'Not connected' }],
  [
    { qb_connected: true, qb_balance: 0 },
    { Status: 'Connected', 'QB balance': '$0.00' },
  ],
  [
    { email_status: 'delivered', email_opened_at: '2026-03-05', email_open_count: 2 },
    { 'Client opened': 'Yes · 2× · Mar 5, 2026' },
  ],
  [
    { email_opened_at: '2026-03-05', email_open_count: 0 },
    { 'Client opened': 'Yes · Mar 5, 2026' },
  ],
  [{ email_status: 'delivered' }, { 'Client opened': 'Delivered, not opened' }],
  [{ email_status: 'bounced' }, { 'Client opened': 'bounced' }],
])('of %j in QuickBooks there is %j', (qb, facts) => {
  expect(Object.fromEntries(quickBooksFacts(qb))).toMatchObject(facts);
});
