/*
 * Checks that links are cut out without the punctuation around them, and that joining the parts
 * restores the text.
 */
import { cutAtLinks } from './links';

test.each([
  ['Mira https://a.example/x?y=1. Gracias', 'https://a.example/x?y=1'],
  ['(HTTP://a.example/b), <http://c.example>', 'HTTP://a.example/b|http://c.example'],
  ['javascript:alert(1) a.example', ''],
])('%p', (text, links) => {
  const parts = cutAtLinks(text);
  expect(parts.join('')).toBe(text);
  expect(parts.filter((_, i) => i % 2).join('|')).toBe(links);
});
