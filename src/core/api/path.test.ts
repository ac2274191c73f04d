/*
 * Checks that values placed in a path are percent-encoded and a lone `..` is encoded twice.
 */
import { path } from './path';

test.each([
  [path`/directory/${'juan-pérez'}`, '/directory/juan-p%C3%A9rez'],
  [path`/tapicero/${'a/b?c#d'}/x`, '/tapicero/a%2Fb%3Fc%23d/x'],
  [path`/tapicero/${'..'}`, '/tapicero/%252E%252E'],
  [path`/post/${7}`, '/post/7'],
])('%s', (built, expected) => expect(built).toBe(expected));
