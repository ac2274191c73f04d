import { mailAddress, pageAddress } from './outside-address';

test.each([
  ['https://example.com/a?b=c', 'https://example.com/a?b=c'],
  [' HTTP://example.com', 'HTTP://example.com'],
  ['example.com/a', 'https://example.com/a'],
  ['javascript:alert(1)', 'https://javascript:alert(1)'],
  ['someapp:order/7', 'https://someapp:order/7'],
])('the page that %j names', (text, address) => {
  expect(pageAddress(text)).toBe(address);
});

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
