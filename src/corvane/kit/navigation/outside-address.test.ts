/*
 * Checks how typed web and mail addresses become links.
 */
import { mailAddress, pageAddress } from './outside-address';

// In "example.com:8080" a digit follows the colon, so it's read as a port, not a scheme.
test.each([
  ['https://example.com/a?b=c', 'https://example.com/a?b=c'],
  [' HTTP://example.com', 'HTTP://example.com'],
  ['example.com/a', 'https://example.com/a'],
  ['example.com:8080', 'https://example.com:8080'],
  ['javascript:alert(1)', null],
  ['someapp:order/7', null],
])('the page that %j names', (text, address) => {
  expect(pageAddress(text)).toBe(address);
});

// Only "@" is decoded again, so "?" and "&" can't start mail fields.
test.each([
  ['ana@example.com', 'mailto:ana@example.com'],
  ['ana+booths@example.com', 'mailto:ana%2Bbooths@example.com'],
  [
    'a@example.com?bcc=b@example.com&body=x',
    'mailto:a@example.com%3Fbcc%3Db@example.com%26body%3Dx',
  ],
])('a mail to %j', (email, address) => {
  expect(mailAddress(email)).toBe(address);
});
