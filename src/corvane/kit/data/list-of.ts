import { isRecord, recordsOf, type Fields } from '@/core/api/answers';

/** The response fields in which endpoints return their rows, in the order they are tried. */
const ROW_KEYS = [
  'orders',
  'estimates',
  'invoices',
  'contacts',
  'tasks',
  'leads',
  'events',
  'entries',
  'opportunities',
  'groups',
  'users',
  'messages',
  'items',
  'media',
];

/**
 * The records of a list response, whichever field the endpoint puts them in. Rows without an id are
 * dropped.
 */
export function listOf<Row extends { id: number | string }>(body: unknown): Row[] {
  return rowsIn<Row>(body).filter(({ id }) => id != null);
}

/** Like `listOf`, but keeps rows without an id. */
export function rowsIn<Row extends object>(body: unknown): Row[] {
  return recordsOf(findRows(body));
}

/** The number of rows in a list response, including malformed ones. */
export const countRows = (body: unknown): number => findRows(body)?.length ?? 0;

function findRows(body: unknown): unknown[] | undefined {
  if (Array.isArray(body)) return body;
  if (!isRecord(body)) return undefined;
  const { data } = body;
  if (Array.isArray(data)) return data;
  if (isRecord(data)) {
    if (Array.isArray(data.data)) return data.data;
    const named = namedRows(data);
    if (named) return named;
  }
  return namedRows(body);
}

function namedRows(holder: Fields): unknown[] | undefined {
  for (const key of ROW_KEYS) {
    const held = holder[key];
    if (Array.isArray(held)) return held;
    if (isRecord(held) && Array.isArray(held.data)) return held.data;
  }
  return undefined;
}

/** The total and the last page of a list response. */
export function pageMeta(body: unknown): { total: number; last_page: number } {
  const data = isRecord(body) ? body.data : undefined;
  const holder = isRecord(data) ? data : isRecord(body) ? body : {};
  return { total: numberOr(0, holder.total), last_page: numberOr(1, holder.last_page) };
}

function numberOr(fallback: number, value: unknown): number {
  const number = value == null ? NaN : Number(value);
  return Number.isNaN(number) ? fallback : number;
}
