import { matches, pageOf } from './answers';
import type { Ctx } from './types';

/** The space that a request is made in. */
export const spaceOf = (c: Ctx) =>
  Number(c.req.query('workstation_id') ?? c.get('body')?.workstation_id);

/** What was sent for a record, without the space that the app adds to all that it sends. */
export function sentFields<Fields = any>(c: Ctx): Fields {
  const { workstation_id: _, ...fields } = c.get('body') ?? {};
  return fields as Fields;
}

type ListRules<Row> = {
  /** Fields that the query may name. Rows then have that value there. */
  filters?: (keyof Row & string)[];
  /** What a `search` looks through: the row's own texts, when left out. */
  words?: (row: Row) => unknown[];
  /** What a row leaves the server as. */
  shown?: (row: Row) => object;
  /** Where the app asks for no size. */
  perPage?: number;
};

/** The answer to who asks for a list of the firm's: the page of it that the query describes. */
export function listAnswer<Row extends object>(
  c: Ctx,
  rows: Row[],
  { filters = [], words = Object.values, shown = (row) => row, perPage }: ListRules<Row> = {},
) {
  const { search = '', ...query } = c.req.query();
  const asked = rows
    .filter((row) => filters.every((name) => !query[name] || String(row[name]) === query[name]))
    .filter((row) => !search || matches(search, words(row)));
  const { data, meta } = pageOf(c, asked, perPage);
  return c.json({ data: { data: data.map(shown), ...meta } });
}
