/*
 * Runs `listOf` and `pageMeta` over response bodies of many shapes, including null and plain text.
 */
import { listOf, pageMeta } from './list-of';

const a = { id: 1 };
const b = { id: 2 };

// Field order in the body doesn't matter: with `items` before `orders`, `orders` still wins, as it
// comes first in `ROW_KEYS`.
test.each([
  ['a bare list', [a], [a]],
  ['a list under data', { data: [a], items: [b] }, [a]],
  ['a page under data', { data: { data: [a] } }, [a]],
  ['two named lists, by the order of names', { data: { items: [b], orders: [a] } }, [a]],
  ['a named page', { data: { users: { data: [a] } } }, [a]],
  ['a named list beside data', { data: { total: 3 }, messages: [a] }, [a]],
  ['a list with gaps', { data: [a, null, 'b', [], {}, 7, b] }, [a, b]],
  ['nothing', null, []],
  ['a text', 'rows', []],
  ['a record without rows', { data: { orders: 'none' } }, []],
])('rows of %s', (_, body, rows) => expect(listOf(body)).toEqual(rows));

// `'12'` becomes 12, while `'many'` and `{}` turn into NaN and fall back to 0 and 1.
test.each([
  [{ data: { total: '12', last_page: 3 } }, 12, 3],
  [{ data: [a, b], total: 5 }, 5, 1],
  [{ total: 'many', last_page: {} }, 0, 1],
  [null, 0, 1],
])('page figures of %j', (body, total, last_page) =>
  expect(pageMeta(body)).toEqual({ total, last_page }),
);
