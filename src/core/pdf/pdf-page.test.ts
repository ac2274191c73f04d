/*
 * Checks that base64 with line breaks gives a page, and other text null.
 */
import { pdfPage } from './pdf-page';

test.each([
  ['JVBERi0xLjQK\r\nJSVFT0Y=', true],
  ["JVBERi0'); steal('", false],
  ['JVBERi0</script><script>', false],
  ['', false],
])('%j may enter the page: %s', (text, may) => expect(pdfPage('', text, true) !== null).toBe(may));
