/*
 * Checks that `idIn` accepts only plain digits, from 1 up to the largest safe integer.
 */
import { idIn } from './route-params';

test.each([
  ['12', 12],
  ['0', undefined],
  ['-3', undefined],
  ['1.5', undefined],
  ['1e3', undefined],
  ['0x10', undefined],
  ['12abc', undefined],
  ['99999999999999999999', undefined],
  ['', undefined],
  [undefined, undefined],
])('%p names %p', (text, id) => {
  expect(idIn(text)).toBe(id);
});
