import { useEffect, useEffectEvent, useRef } from 'react';

import { api } from '@/core/api/client';
import { useInfiniteQuery } from '@/core/query/use-query';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';

import { countRows } from './list-of';
import { queryClient } from './query-client';
import { useAskedFor } from './use-asked-for';

type Page<Row> = { items: Row[]; total: number | undefined; hasMore: boolean };

/**
 * A list that grows page by page as it is scrolled; `RowList` shows it. `rowsOf` takes the rows out
 * of an answer (`listOf` for most endpoints). Without a path nothing is asked.
 */
export function usePaginatedList<Row>(
  path: string | null | undefined,
  params: object | null | undefined,
  rowsOf: (body: unknown) => Row[],
  perPage = 50,
) {
  const workstation = useActiveWorkstation();
  // As text, so that equal params are one list; those without a value drop out.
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
        // One that had to be left out doesn't end the list.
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
  // `list` is another object each time: what depends on it would draw all rows again.
  const fetchMore = () => void fetchNextPage({ cancelRefetch: false });

  // Views tell only once that their end is reached. While the loaded pages are being read again, or
  // after a failure, that is kept until a next page can be asked for.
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
    /** The next page failed. It is asked for again by `loadMore` only, or when the list is refreshed. */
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

/** The total that an answer names, at its top or a few levels down through `data`. */
export function digTotal(body: unknown): number | undefined {
  let level = body as { meta?: { total?: unknown }; total?: unknown; data?: unknown } | undefined;
  for (let depth = 0; depth < 5 && level && typeof level === 'object'; depth += 1) {
    if (typeof level.meta?.total === 'number') return level.meta.total;
    if (typeof level.total === 'number') return level.total;
    level = level.data as typeof level;
  }
  return undefined;
}
