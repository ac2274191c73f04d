/*
 * Checks the rounding of halves, the sign, the display of the currency and the fallback for an
 * invalid code.
 */
import { wholeMoney } from './whole-money';

// The formatter may separate code and figure with a non-breaking space, so any whitespace is
// compared as a plain one.
test.each([
  [1234567.5, 'MXN', undefined, 'MXN 1,234,568'],
  [0, 'USD', undefined, '$0'],
  [-2.5, 'USD', undefined, '-$3'],
  [-0.2, 'USD', undefined, '$0'],
  [1999.5, 'USD', 'code', 'USD 2,000'],
  [1234.5, 'PESOS', undefined, '1235 PESOS'],
] as const)('%s %s', (amount, currency, display, text) =>
  expect(wholeMoney(amount, currency, display).replace(/\s/g, ' ')).toBe(text),
);
