import { useQuery, useQueryClient } from '@tanstack/react-query';

/**
 * What a screen reads when it opens, and again only when the person asks for it. What shows only part of
 * the time says when by `shown`, and is read each time. Of several reads of the same the newest counts.
 */
export function useReading<T>(name: string, read: () => Promise<T>, shown = true) {
  const client = useQueryClient();
  const queryKey = ['reading', name];
  const { data, error, isLoading, isFetching, refetch } = useQuery({
    queryKey,
    queryFn: read,
    enabled: shown,
    staleTime: 0,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
    gcTime: 0,
    retry: false,
  });
  return {
    data,
    failed: error !== null,
    loading: isLoading,
    refreshing: isFetching && !isLoading,
    refresh: () => void refetch(),
    /** For what the server answers to a change. A read that left before it would bring the old back. */
    replace: async (newer: T) => {
      await client.cancelQueries({ queryKey });
      client.setQueryData(queryKey, newer);
    },
  };
}

export type Reading<T> = ReturnType<typeof useReading<T>>;
