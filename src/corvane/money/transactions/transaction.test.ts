/*
 * Checks the texts of a ledger row and the matching of the filter chips. The rows include padded,
 * blank and missing values, for which the texts need fallbacks.
 */
import { matchesFilters, transactionTexts, type LedgerTransaction } from './transaction';

test.each<[LedgerTransaction, string[]]>([
  [
    {
      id: 7,
      name: ' Vinyl ',
      transaction_type: 'Expense',
      category: { category: ' Materials' },
      vendor: { name: 'Great Lakes Vinyl' },
      date: '2026-03-05',
      amount: 12.5,
    },
    ['Vinyl', '#7 · Materials · Great Lakes Vinyl · Mar\u00A05,\u00A02026', '−$12.50'],
  ],
  [{ id: 8, name: ' ', transaction_type: 'income', amount: '40' }, ['Income', '#8', '+$40.00']],
  [{ name: null }, ['Expense', '', '−$0.00']],
])('the row of %j', (row, texts) => {
  // Comparing the values as a list relies on the order in which they are returned: title, detail,
  // amount.
  expect(Object.values(transactionTexts(row))).toEqual(texts);
});

test('chips compare exactly, and one of each row has to fit', () => {
  const row = { transaction_type: 'Expense', payment_status: 'Paid', status: 'Active' };
  const any = { transaction_type: '', payment_status: '', status: '' };
  expect(matchesFilters(row, { ...any, transaction_type: 'Expense' })).toBe(true);
  expect(matchesFilters(row, { ...any, transaction_type: 'Expense', status: 'Inactive' })).toBe(
    false,
  );
  // Here the case matters, although the row's text treats "income" and "Income" alike.
  expect(
    matchesFilters({ transaction_type: 'income' }, { ...any, transaction_type: 'Income' }),
  ).toBe(false);
});
