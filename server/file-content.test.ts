/*
 * Checks which uploaded content types a browser may display and which it must download.
 */
import { sentAs } from './file-content';

// SVG is an image type, but the `+` in its name keeps it from matching `IS_SHOWN`.
test.each([
  ['image/jpeg', 'inline'],
  ['audio/webm;codecs=opus', 'inline'],
  ['application/pdf', 'inline'],
  ['text/html', 'attachment'],
  ['image/svg+xml', 'attachment'],
  ['', 'attachment'],
])('what was sent as %j is shown %s', (type, how) => {
  expect(sentAs(type)['content-disposition']).toBe(how);
});

test('a second type can’t ride along in the parameters of a harmless one', () => {
  expect(sentAs('image/png;x=1,text/html')['content-type']).toBe('image/png');
});
