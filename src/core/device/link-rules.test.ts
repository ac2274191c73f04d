/*
 * Runs tables of addresses through the link rules, which match the start of the string as it is,
 * without trimming or parsing it.
 */
import { isHarmless, isOpenable, isWebAddress } from './link-rules';

// The leading space fails because the patterns are anchored, and "httpsx:" because the colon must
// directly follow a listed scheme.
test.each([
  ['https://example.com/a?b=c', true, true],
  ['HTTP://example.com', true, true],
  ['tel:+15551234567', true, false],
  ['mailto:ana@example.com?subject=Hola', true, false],
  ['whatsapp://send?text=Hola', true, false],
  ['geo:0,0?q=Calle 5', true, false],
  ['javascript:alert(1)', false, false],
  [' javascript:alert(1)', false, false],
  ['intent://scan/#Intent;end', false, false],
  ['file:///etc/hosts', false, false],
  ['httpsx://example.com', false, false],
  ['example.com', false, false],
  ['', false, false],
])('%s: opens %s, is a web address %s', (address, opens, web) => {
  expect(isOpenable(address)).toBe(opens);
  expect(isWebAddress(address)).toBe(web);
});

// "java\nscript:" isn't in the `HARMFUL` list, but a line break can't be part of a scheme, so the
// first pattern already rejects it.
test.each([
  ['https://example.com', true],
  ['someapp:order/7', true],
  ['JavaScript:alert(1)', false],
  ['java\nscript:alert(1)', false],
  ['data:text/html,x', false],
  ['content://contacts', false],
  ['example.com', false],
])('a colleague may link to %j: %s', (address, harmless) => {
  expect(isHarmless(address)).toBe(harmless);
});
