/*
 * Checks the rules that keep a page inside its view: which URLs it may load, whose messages count
 * as foreign, and which handshake yields a port.
 */
import { isForeign, isPageItself, lineOf } from './page-rules';

// "about:blanket" fails because only "#" or the end may follow "about:blank", and "?blob:" because
// the match must begin at the first character.
test.each([
  ['about:blank', true],
  ['about:blank#pagina-2', true],
  ['blob:null/4c1d', true],
  ['about:blanket', false],
  ['https://example.com/', false],
  ['https://example.com/?blob:', false],
  ['data:text/html,hola', false],
  ['file:///data/app.db', false],
])('the web view may go to %s: %s', (address, may) => expect(isPageItself(address)).toBe(may));

test.each([
  ['null', false],
  ['about:blank', false],
  ['https://example.com', true],
])('a message from %s is foreign: %s', (address, foreign) =>
  expect(isForeign(address)).toBe(foreign),
);

test("only the frame's own page gets a line to the app", () => {
  const frame = {} as Window;
  const port = {} as MessagePort;
  const line = (source: unknown, data: unknown, ports = [port]) =>
    lineOf({ source: source as Window, data, ports }, frame, 'key');

  expect(line(frame, { page: 'key' })).toBe(port);
  expect(line({}, { page: 'key' })).toBeUndefined();
  expect(line(frame, { page: 'another' })).toBeUndefined();
  expect(line(frame, null)).toBeUndefined();
  // Sender and key are right here, but without a transferred port `ports[0]` is undefined.
  expect(line(frame, { page: 'key' }, [])).toBeUndefined();
  // A frame that isn't mounted is null and would equal a null `source`, so `lineOf` must test the
  // frame first.
  expect(lineOf({ source: null, data: { page: 'key' }, ports: [port] }, null, 'key')).toBe(
    undefined,
  );
});
