import { isRecord, rowsOf } from '@/core/api/answers';

export const PAGE_SIZE = 10;

/** One page of a workshop list, with the total number of rows and the number of the last page. */
export type ListPage<Row = unknown> = { rows: Row[]; total: number; lastPage: number };

export function readListPage<Row extends object>(body: unknown): ListPage<Row> {
  const rows = rowsOf<Row>(body);
  const meta = isRecord(body) && isRecord(body.meta) ? body.meta : {};
  return { rows, total: Number(meta.total) || 0, lastPage: Number(meta.last_page ?? 1) || 0 };
}

/** The position in a paged list, such as "11–20 de 23". */
export function placeInList(page: number, total: number): string {
  if (!total) return 'Sin resultados';
  const first = (page - 1) * PAGE_SIZE + 1;
  return `${first}–${Math.min(page * PAGE_SIZE, total)} de ${total}`;
}
