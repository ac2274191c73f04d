/*
 * Checks which typed texts become a number and which become null, depending on separators and the
 * decimals allowed.
 */
import { readNumber } from './read-number';

test.each([
  ['150,50', 150.5],
  [' 150.5 ', 150.5],
  ['1500', 1500],
  ['12.', 12],
  [',5', 0.5],
  ['-3', -3],
  ['1,500', 1500],
  ['1.234', null],
  ['1,234.50', 1234.5],
  ['1e3', null],
  ['.', null],
  ['', null],
  ['dos', null],
])('%j is read as %p', (text, number) => expect(readNumber(text)).toBe(number));

// "1,500" stays 1500 even with four decimals allowed, because thousands separators are recognized
// before decimals are counted.
test('a quantity may have more decimals than an amount', () => {
  expect(readNumber('1.125', 4)).toBe(1.125);
  expect(readNumber('1,500', 4)).toBe(1500);
});
