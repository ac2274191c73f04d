import { sentAs } from './file-content';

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
