import { matches, pageOf } from './answers';
import type { Ctx } from './types';

/** The id of the space (workstation) that a request is for. */
export const spaceOf = (c: Ctx) =>
  Number(c.req.query('workstation_id') ?? c.get('body')?.workstation_id);

/**
 * The fields of the request body, without the `workstation_id` that the app adds to every request.
 */
export function sentFields<Fields = any>(c: Ctx): Fields {
  const { workstation_id: _, ...fields } = c.get('body') ?? {};
  return fields as Fields;
}

type ListRules<Row> = {
  /** Fields that a query parameter of the same name filters by. */
  filters?: (keyof Row & string)[];
  /** The texts that `search` looks through. Default: all values of the row. */
  words?: (row: Row) => unknown[];
  /** Converts a stored row to its form in the response. */
  shown?: (row: Row) => object;
  /** Page size, if the request doesn't specify one. */
  perPage?: number;
};

/** Answers a list request of the firm's API with the filtered rows, one page at a time. */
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
