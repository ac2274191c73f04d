/*
 * Tests the rules behind the payments tab on plain records, without rendering or requests: which
 * files are financial documents, how a receipt's number is read, whom a mail is proposed to, which
 * invoice a payment goes to, and what each way to pay allows.
 */
import type { Invoice } from '@/corvane/records/invoices/invoice';
import { toBePaid } from '@/corvane/records/invoices/to-be-paid';

import { askedInvoice, invoiceToPay, paymentLinks } from './invoice-payments';
import { isFinancial, receiptNumber } from './order-documents';
import { recipientSeeds } from './recipient-seeds';

// After `O-` the pattern wants digits and then `.pdf` at the end, so "O-1042 final.pdf" fails.
// "Plan.pdf" passes by its source alone. "R-7.pdf" would fit the pattern, but its source marks it
// as a receipt, which is ruled out first.
test.each([
  [{ name: 'q-3051.pdf' }, true],
  [{ name: '', name_file: 'O-1042.pdf' }, true],
  [{ name: 'O-1042 final.pdf' }, false],
  [{ name: 'Plan.pdf', source: 'Invoice' }, true],
  [{ name: 'R-7.pdf', source: 'Receipt' }, false],
])('%j is a financial document: %s', (file, expected) => {
  expect(isFinancial(file)).toBe(expected);
});

test('a receipt is sent by the number in its caption', () => {
  // The first number after a `#` counts, so 105 is taken and 42 ignored. Without a `#` there is no
  // number.
  expect(receiptNumber({ id: 3, source_label: 'Receipt #105 of order #42' })).toBe('105');
  expect(receiptNumber({ id: 3, source_label: 'Receipt 105' })).toBeNull();
});

test.each([
  ['nobody', {}, []],
  [
    'one who is both',
    { client: { email: 'a@x.com' }, notification_admins: [{ email: 'a@x.com' }] },
    ['client a@x.com'],
  ],
  [
    'the manager among others',
    {
      client: { email: 'a@x.com', user: { email: 'b@x.com' } },
      notification_admins: [
        { email: 'c@x.com', rol_name: 'Sales' },
        { email: 'd@x.com', rol_name: 'PROJECT lead' },
      ],
    },
    ['client b@x.com', 'admin d@x.com'],
  ],
  [
    'the first, where no manager has an address',
    { notification_admins: [{ email: 'c@x.com' }, { rol_name: 'Manager' }] },
    ['admin c@x.com'],
  ],
])('%s is written to', (_, order, seeds) => {
  const proposed = recipientSeeds({ id: 42, ...order });
  expect(proposed.map(({ group, email }) => `${group} ${email}`)).toEqual(seeds);
});

test('a payment goes to the first invoice that isn’t paid, by the firm’s own id', () => {
  const invoices = [
    { local_invoice_id: 1, qb_invoice_id: 8801, balance: 0 },
    { local_invoice_id: 2, qb_invoice_id: 8802, balance: '20' },
  ];
  // The payment of 40 settles invoice 9, which leaves 10 as the first with an amount due.
  const own = {
    invoices: [
      { id: 9, total: 40 },
      { id: 10, total: 40 },
    ],
    payments: [{ invoice_id: 9, amount: '40' }],
  };
  // QuickBooks' list decides as long as it has an invoice, even with `connected` false, and yields
  // the local id 2, not 8802. If nothing in it is open, its first invoice is taken. An empty or
  // null list hands over to the firm's own invoices, by the same rule.
  expect(invoiceToPay({ connected: false, invoices }, own)).toBe(2);
  expect(invoiceToPay({ invoices: invoices.slice(0, 1) }, own)).toBe(1);
  expect(invoiceToPay({ invoices: [] }, own)).toBe(10);
  expect(invoiceToPay(null, { ...own, invoices: own.invoices.slice(0, 1) })).toBe(9);
  expect(invoiceToPay(null, { invoices: [], payments: [] })).toBeNull();
  const told = (id: number, invoices: Invoice[] = own.invoices) => {
    const { about, due } = askedInvoice(id, null, { ...own, invoices });
    return [about, due, toBePaid(due, 50)];
  };
  // Typing 50 against 40 due names the excess of $10. Where nothing is due, or the amount is
  // unknown, there is no hint.
  expect(told(10)).toEqual(['Invoice #10', 40, '$10.00 more than is due']);
  expect(toBePaid(40, 40)).toBe('$40.00 to be paid');
  expect(told(9)).toEqual(['Invoice #9', 0, undefined]);
  // The server hides amounts from some users: then the amount due is unknown.
  expect(told(9, [{ id: 9, total: null }])).toEqual(['Invoice #9', null, undefined]);
});

test('ways to pay are opened, sent and paid where that can be done', () => {
  const links = paymentLinks({
    id: 11,
    payment_methods: [
      { method: 'quickbooks', payment_id: 77, amount: 25, status: 'Completed' },
      { payment_type: '', method: 'Card', metadata: { payment_link: 'https://example.com/pay' } },
      { payment_type: 'Cash' },
      { payment_type: 'QuickBooks', amount: '30', status: 'pending' },
    ],
  });
  // Cash is dropped, having neither a link nor a tie to QuickBooks. The completed method can still
  // be sent by its id 77 but not paid; the pending one can be paid but has no id to send by.
  expect(links).toEqual([
    { link: null, label: 'quickbooks · Completed', amount: 25, sentBy: 77, canBePaid: false },
    {
      link: 'https://example.com/pay',
      label: 'Card',
      amount: undefined,
      sentBy: null,
      canBePaid: false,
    },
    { link: null, label: 'QuickBooks · pending', amount: '30', sentBy: null, canBePaid: true },
  ]);
});
