import { formatMoney, money } from '@/corvane/kit/format/money';

import { selectWallet, signedAmount, transactionTitle } from './wallet';

test.each([
  [{ data: { wallet: { balance: '120.40' } } }, { balance: '120.40' }],
  [{ wallet: { balance: 3 } }, { balance: 3 }],
  [{ data: {}, wallet: { balance: 3 } }, { balance: 3 }],
  [{ data: {} }, {}],
  [{ data: { wallet: null } }, { balance: 0, total_credits: 0, total_debits: 0 }],
  [7, {}],
])('the wallet in %j', (body, wallet) => {
  expect(selectWallet(body)).toEqual(wallet);
});

test.each([
  [{ type: 'Credit', amount: -25.5 }, 'Credit', '+$25.50', '+$26'],
  [{ type: 'debit', amount: -25.5, description: ' ' }, 'Debit', '-$25.50', '-$26'],
  [{ amount: '12.5', description: 'Deposit' }, 'Deposit', '-$12.50', '-$13'],
  [{}, 'Debit', '—', '—'],
])('%j reads', (transaction, title, exact, whole) => {
  expect(transactionTitle(transaction)).toBe(title);
  expect(signedAmount(transaction, formatMoney)).toBe(exact);
  expect(signedAmount(transaction, money)).toBe(whole);
});
