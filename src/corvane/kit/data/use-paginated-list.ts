import { useEffect, useEffectEvent, useRef } from 'react';

import { api } from '@/core/api/client';
import { useInfiniteQuery } from '@/core/query/use-query';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';

import { countRows } from './list-of';
import { queryClient } from './query-client';
import { useAskedFor } from './use-asked-for';

type Page<Row> = { items: Row[]; total: number | undefined; hasMore: boolean };

/**
 * A list that loads page by page as the user scrolls, for `RowList`. `rowsOf` extracts the rows
 * from a response (`listOf` for most endpoints). Without a path, no request is sent.
 */
export function usePaginatedList<Row>(
  path: string | null | undefined,
  params: object | null | undefined,
  rowsOf: (body: unknown) => Row[],
  perPage = 50,
) {
  const workstation = useActiveWorkstation();
  // The params as JSON, so that equal ones share a cache entry. Null and undefined are dropped.
  const sentParams = JSON.stringify(params ?? {}, (_, value) => value ?? undefined);
  const queryKey = ['list', path, sentParams, perPage, workstation];
  const list = useInfiniteQuery(
    {
      queryKey,
      enabled: !!path,
      initialPageParam: 1,
      queryFn: async ({ pageParam, signal }): Promise<Page<Row>> => {
        const { data: body } = await api.get(path!, {
          params: { ...JSON.parse(sentParams), per_page: perPage, page: pageParam },
          signal,
        });
        const items = rowsOf(body);
        // Count malformed rows too, or a full page with one dropped row would look like the last
        // page.
        const count = Math.max(items.length, countRows(body));
        return { items, total: digTotal(body), hasMore: count >= perPage };
      },
      getNextPageParam: (last, pages) => (last.hasMore ? pages.length + 1 : undefined),
    },
    queryClient,
  );

  const { isFetching, isFetchingNextPage, hasNextPage, fetchNextPage } = list;
  const name = JSON.stringify(queryKey);
  const { refreshing, error, ask } = useAskedFor(name, list);
  const moreFailed = list.isFetchNextPageError && !isFetchingNextPage;
  // Call `fetchNextPage`, not `list.fetchNextPage`: `list` is a new object on each render, so this
  // function would be a new one too, and all rows would re-render.
  const fetchMore = () => void fetchNextPage({ cancelRefetch: false });

  // A list view fires `onEndReached` only once. If that happens during a refetch or after an error,
  // remember it until the next page can be requested.
  const endReachedOf = useRef<string>(null);
  const canAsk = hasNextPage && !isFetching && !moreFailed;
  const askForKeptEnd = useEffectEvent(() => {
    if (endReachedOf.current === name) fetchMore();
    endReachedOf.current = null;
  });
  useEffect(() => {
    if (canAsk) askForKeptEnd();
  }, [canAsk]);

  const pages = list.data?.pages ?? [];
  return {
    items: pages.flatMap((page) => page.items),
    loading: !!path && list.isPending && !error,
    loadingMore: isFetchingNextPage,
    refreshing,
    error: error && 'Could not load data.',
    /** The next page failed to load. Only `loadMore` or a refresh retries it. */
    moreFailed,
    hasMore: hasNextPage,
    total: pages.at(-1)?.total,
    onEndReached: () => {
      if (canAsk) fetchMore();
      else if (hasNextPage && !isFetchingNextPage) endReachedOf.current = name;
    },
    loadMore: () => {
      endReachedOf.current = null;
      fetchMore();
    },
    refresh: () => {
      if (path) void ask();
    },
  };
}

/** The total count in a list response, at the top level or nested under `data`. */
export function digTotal(body: unknown): number | undefined {
  let level = body as { meta?: { total?: unknown }; total?: unknown; data?: unknown } | undefined;
  for (let depth = 0; depth < 5 && level && typeof level === 'object'; depth += 1) {
    if (typeof level.meta?.total === 'number') return level.meta.total;
    if (typeof level.total === 'number') return level.total;
    level = level.data as typeof level;
  }
  return undefined;
}
