/** One page of a community list, as the app holds it. */
export type PaginaComunidad<T> = {
  items: T[];
  page: number;
  lastPage: number;
  total: number;
};

/** Reads the server's page envelope. What is missing reads as an empty last page. */
export function paginar<T>(body: any, requested: number): PaginaComunidad<T> {
  return {
    items: Array.isArray(body?.data) ? body.data : [],
    page: Number(body?.meta?.current_page ?? requested),
    lastPage: Number(body?.meta?.last_page ?? 1),
    total: Number(body?.meta?.total ?? 0),
  };
}

/** The page after this one, or undefined after the last. */
export function nextPageOf({ page, lastPage }: PaginaComunidad<unknown>): number | undefined {
  return page < lastPage ? page + 1 : undefined;
}
