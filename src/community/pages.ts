import { isRecord, recordsOf } from '@/core/api/answers';

/** One page of a community list, parsed from the server's response. */
export type PaginaComunidad<T> = {
  items: T[];
  page: number;
  lastPage: number;
  total: number;
};

/** Parses a paged response. Missing fields default to those of an empty last page. */
export function paginar<T extends object>(body: unknown, requested: number): PaginaComunidad<T> {
  const { data, meta } = isRecord(body) ? body : {};
  const { current_page, last_page, total } = isRecord(meta) ? meta : {};
  return {
    items: recordsOf<T>(data),
    page: Number(current_page ?? requested),
    lastPage: Number(last_page ?? 1),
    total: Number(total ?? 0),
  };
}

/** The number of the page after the given one, or undefined after the last page. */
export function nextPageOf({ page, lastPage }: PaginaComunidad<unknown>): number | undefined {
  return page < lastPage ? page + 1 : undefined;
}
