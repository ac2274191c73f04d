import { cacheName } from './pdf-download';

test.each([
  ['abc', 'pdf-preview-96354.pdf'],
  // This text's hash is -2147483648, whose absolute value doesn't fit into a 32-bit integer.
  ['polygenelubricants', 'pdf-preview-2147483648.pdf'],
])('the PDF of %s is kept as %s', (url, name) => expect(cacheName(url)).toBe(name));
