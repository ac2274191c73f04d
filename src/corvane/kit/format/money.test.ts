/*
 * Checks how amounts and initials become text. Each amount goes through both money formatters,
 * which differ only when it is missing or no number: zero dollars against a dash.
 */
import { formatMoney, formatMoneyOrHidden } from './money';
import { getInitials } from './names';

test.each([
  [1234.5, '$1,234.50', '$1,234.50'],
  ['-3', '-$3.00', '-$3.00'],
  ['0', '$0.00', '$0.00'],
  [null, '$0.00', '—'],
  ['  ', '$0.00', '—'],
  ['12abc', '$0.00', '—'],
])('the amount %p', (value, plain, orHidden) => {
  expect([formatMoney(value), formatMoneyOrHidden(value)]).toEqual([plain, orHidden]);
});

test.each([
  ['Vor', 'Davu', 'VD'],
  ['maria', null, 'MA'],
  [' ', 'lee', 'LE'],
  [undefined, undefined, '?'],
])('the initials of %p %p', (first, last, initials) => {
  expect(getInitials(first, last)).toBe(initials);
});
