import type { Query } from './use-query';

/**
 * The data of a `RowList`. `usePaginatedList` returns this shape; `rowsOfQuery` adapts a
 * `useQuery`.
 */
export type RowSource<Row> = {
  items: Row[];
  loading: boolean;
  refreshing: boolean;
  error: string | null;
  /** Refetches the list. Omitted if that isn't possible. */
  refresh?: () => void;
  /** Whether the next page is loading. Only paged lists have this field and the ones below. */
  loadingMore?: boolean;
  moreFailed?: boolean;
  onEndReached?: () => void;
  loadMore?: () => void;
};

/** Adapts a query for a `RowList`, if its response has the whole list. */
export function rowsOfQuery<Row>(query: Query<Row[]>): RowSource<Row> {
  const { data, waiting, refreshing, error, refetch } = query;
  return {
    items: data ?? [],
    loading: waiting,
    refreshing: refreshing && !waiting,
    error,
    refresh: () => refetch(),
  };
}

/** Adapts an array of loaded rows for a `RowList`. */
export const rowsAtHand = <Row>(items: Row[]): RowSource<Row> => ({
  items,
  loading: false,
  refreshing: false,
  error: null,
});

/**
 * For search sheets: hides the error of a failed search, but not that of loading a further page.
 */
export const searchedRows = <Row>(list: RowSource<Row>): RowSource<Row> =>
  list.moreFailed ? list : { ...list, error: null };

/** Hides the error of a failed refetch as long as there are rows to show. */
export const quietRows = <Row>(list: RowSource<Row>): RowSource<Row> =>
  list.items.length > 0 ? { ...list, error: null } : list;
