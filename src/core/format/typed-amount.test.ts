/*
 * Checks amounts in dollars, where zero and negative numbers give null too.
 */
import { typedAmount } from './typed-amount';

// "0,500" can't be thousands, as it starts with 0, so it becomes "0.500": too many decimals.
test.each([
  ['20', 20],
  ['12.50', 12.5],
  ['12,50', 12.5],
  ['12,5', 12.5],
  ['12,500', 12500],
  ['$1,234,567.80', 1234567.8],
  [',50', 0.5],
  ['0,500', null],
  ['12.345', null],
  ['1.2.3', null],
  ['0.004', null],
  ['0', null],
  ['-5', null],
  ['', null],
])('%p typed as an amount', (typed, amount) => {
  expect(typedAmount(typed)).toBe(amount);
});
