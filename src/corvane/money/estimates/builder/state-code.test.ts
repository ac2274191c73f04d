/*
 * Checks that names become codes, while unknown text is just capitalised and null gives ''.
 */
import { stateCode } from './state-code';

test.each([
  ['tx', 'TX'],
  [' New York ', 'NY'],
  ['District of Columbia', 'DC'],
  ['Puerto Rico', 'PR'],
  ['Guam', 'GUAM'],
  ['xx', 'XX'],
  ['', ''],
  [null, ''],
])('the state %j is %j', (state, code) => expect(stateCode(state)).toBe(code));
