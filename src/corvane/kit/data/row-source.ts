import type { Query } from './use-query';

/** What `RowList` shows. `usePaginatedList` gives it as it is, `rowsOfQuery` makes it of a `useQuery`. */
export type RowSource<Row> = {
  items: Row[];
  loading: boolean;
  refreshing: boolean;
  error: string | null;
  /** Without it there is nothing to read again. */
  refresh?: () => void;
  /** For lists of several pages. */
  loadingMore?: boolean;
  moreFailed?: boolean;
  onEndReached?: () => void;
  loadMore?: () => void;
};

/** A list that arrives as a whole. */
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

/** Rows that are there already. */
export const rowsAtHand = <Row>(items: Row[]): RowSource<Row> => ({
  items,
  loading: false,
  refreshing: false,
  error: null,
});

/**
 * For sheets in which one searches: a search that failed has found nothing. What has rows already
 * still says when there are no more of them to be had.
 */
export const searchedRows = <Row>(list: RowSource<Row>): RowSource<Row> =>
  list.moreFailed ? list : { ...list, error: null };

/** For lists whose rows stay without a word when they can't be read again. */
export const quietRows = <Row>(list: RowSource<Row>): RowSource<Row> =>
  list.items.length > 0 ? { ...list, error: null } : list;
