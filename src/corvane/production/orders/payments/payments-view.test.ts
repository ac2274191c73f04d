/*
 * Pins down the rules of the payments view: which source of invoices wins, when a payment may be
 * recorded, and when the server's amounts replace calculated ones. The functions under test are
 * pure, so plain objects stand for the answers.
 */
import type { Invoice } from '@/corvane/records/invoices/invoice';

import {
  invoiceDue,
  invoicePaid,
  PAYMENTS_UNAVAILABLE,
  resolvePaymentsView,
  resolveRegisterPayment,
} from './payments-view';

const invoice = (fields: Partial<Invoice>): Invoice => ({ id: 57, ...fields });
/**
 * The state before anything has answered. Each case overrides only the fields it is about.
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
  // The expected text may be any value of the result, so one column covers kinds, sources and
  // messages. A message has to match in full, which proves that "Down" is shown and "Out" is
  // dropped.
  expect(Object.values(resolvePaymentsView({ ...silence, ...answers }))).toContain(shown);
});

test('a payment needs an invoice, and says when nobody knows of one', () => {
  // Id 0 counts as an invoice, since the code compares with null and not by truthiness.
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
  expect([
    invoicePaid(invoice({ total_paid: '0' }), 50),
    invoicePaid(invoice({ total_paid: '' }), 50),
  ]).toEqual([0, 50]);
  // 100 less 120 gives -20, which is raised to 0. A server balance of 7 is used as it is.
  expect([
    invoiceDue(invoice({}), 100, 120),
    invoiceDue(invoice({ remaining_balance: 7 }), 100, 120),
  ]).toEqual([0, 7]);
});
