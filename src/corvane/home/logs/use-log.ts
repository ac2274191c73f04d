import { useQuery } from '@tanstack/react-query';

/** What the server recorded: read when a screen opens, and again only when the person asks for it. */
export function useLog<Log>(name: string, read: () => Promise<Log>) {
  const { data, error, isLoading, isFetching, refetch } = useQuery({
    queryKey: ['log', name],
    queryFn: read,
    staleTime: Infinity,
    gcTime: 0,
    retry: false,
  });
  return {
    data,
    failed: error !== null,
    loading: isLoading,
    refreshing: isFetching && !isLoading,
    refresh: () => void refetch(),
  };
}
