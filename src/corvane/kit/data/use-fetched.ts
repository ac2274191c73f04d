import { keepPreviousData, useQuery as useCachedQuery } from '@tanstack/react-query';

import type { Query } from './use-query';

/**
 * `useQuery` for what a function of its own reads, such as `fetchRole`: `RecordView` and `rowsOfQuery`
 * take both. `whyNot` says why it failed. What an earlier key gave, such as another search, stays
 * until there is something new. To invalidate the key reads it again on every screen.
 * What shows only part of the time says when by `shown`, and is read each time.
 */
export function useFetched<T>(
  key: (string | number)[],
  read: () => Promise<T>,
  whyNot: string | ((failure: unknown) => string),
  shown = true,
): Query<T> {
  const { data, isPending, isPlaceholderData, error, isFetching, refetch } = useCachedQuery({
    queryKey: key,
    queryFn: read,
    enabled: shown,
    placeholderData: keepPreviousData,
    staleTime: 0,
    gcTime: 0,
    retry: false,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });
  const waiting = isPending || isPlaceholderData;
  return {
    data: data ?? null,
    dataKey: data === undefined ? null : 0,
    loading: waiting,
    waiting,
    refreshing: isFetching && !waiting,
    error: error && (whyNot instanceof Function ? whyNot(error) : whyNot),
    notFound: false,
    refetch: () => void refetch(),
  };
}
