import { cacheName } from './pdf-download';

test.each([
  ['abc', 'pdf-preview-96354.pdf'],
  // The one number whose absolute value needs another bit.
  ['polygenelubricants', 'pdf-preview-2147483648.pdf'],
])('the PDF of %s is kept as %s', (url, name) => expect(cacheName(url)).toBe(name));
