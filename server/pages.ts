import type { Context } from 'hono';

/** The page of a list that was asked for, as the community's paths answer. */
export function pageOf<T>(c: Context, rows: T[], record: (row: T) => object) {
  const number = Number(c.req.query('page') ?? 1);
  const size = Number(c.req.query('per_page') ?? 30);
  return {
    data: rows.slice((number - 1) * size, number * size).map(record),
    meta: {
      current_page: number,
      last_page: Math.max(1, Math.ceil(rows.length / size)),
      total: rows.length,
    },
  };
}
