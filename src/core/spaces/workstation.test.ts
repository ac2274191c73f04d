/*
 * Checks that case and outer spaces are ignored, but extra words aren't.
 */
import { esComunidad } from './workstation';

test.each([
  ['Velmora', true],
  ['  VELMORA ', true],
  ['Velmora Norte', false],
  [null, false],
])('%p is the community: %p', (company_name, expected) =>
  expect(esComunidad({ id: 1, company_name })).toBe(expected),
);
