import type { QueryObserverOptions } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';

import { httpStatus } from '@/core/api/errors';
import { useInFront } from '@/core/navigation/use-in-front';
import { useQuery as useCachedQuery } from '@/core/query/use-query';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';

import { queryClient } from './query-client';
import { useAskedFor } from './use-asked-for';

export type Query<T> = {
  /**
   * The data of the last successful response, even if a refetch has failed since. Null before the
   * first one.
   */
  data: T | null;
  error: string | null;
  /** The server responded with 404. */
  notFound: boolean;
  /** The first load is running: there is neither data nor an error yet. */
  waiting: boolean;
  /** A refetch that the user asked for is running. */
  refreshing: boolean;
  /**
   * Refetches, for pull-to-refresh and the Retry button. Not needed after a write, which triggers a
   * refetch itself. `silent` leaves `refreshing` false.
   */
  refetch: (silent?: boolean) => void;
  /** The query key as a string. It changes when the hook reads another record. */
  subject: string;
};

type Reading<T> = {
  key: readonly unknown[];
  read: () => Promise<T>;
  whyNot: string | ((failure: unknown) => string);
  shown?: boolean;
} & Pick<QueryObserverOptions<T>, 'staleTime' | 'refetchInterval' | 'placeholderData'>;

/**
 * Like `useQuery`, but with a fetch function such as `fetchRole` instead of a path. `whyNot` is the
 * error message. Nothing is fetched while `shown` is false.
 */
export const useFetched = <T>(
  key: readonly unknown[],
  read: () => Promise<T>,
  whyNot: Reading<T>['whyNot'],
  shown = true,
): Query<T> => useReading({ key, read, whyNot, shown });

/**
 * The base of the firm's `useQuery` and `useFetched`. It fetches on mount, and refetches after each
 * write while its screen is in front. When the user returns to the screen, it refetches if there
 * was a write, the last fetch failed, or the data is older than `staleTime` (a minute by default).
 */
export function useReading<Read, T = Read>(
  { key, read, whyNot, shown = true, ...often }: Reading<Read>,
  select?: (read: Read) => T,
): Query<T> {
  const workstation = useActiveWorkstation();
  // Each time `shown` turns true, as when a sheet reopens, a new query key forces a fresh fetch.
  const [opening, setOpening] = useState({ shown, times: 0 });
  if (opening.shown !== shown) setOpening({ shown, times: opening.times + Number(shown) });
  const queryKey = [...key, workstation, opening.times];
  const query = useCachedQuery(
    {
      queryKey,
      queryFn: read,
      select,
      enabled: shown,
      retry: false,
      // Always refetch on mount: colleagues and the chat socket change records without any write
      // from this phone.
      refetchOnMount: 'always',
      ...often,
    },
    queryClient,
  );
  const subject = JSON.stringify(queryKey);
  // Refetch data that was only read from the cache. `refetchOnMount` misses two cases: the key
  // changes to a cached one, such as another filter's, or the screen mounts behind another one.
  // Queries with their own `staleTime` refetch by that alone.
  const isSeen = useInFront() && shown;
  const refetchIfOnlyCached = useEffectEvent(() => {
    if (often.staleTime !== undefined || query.isFetchedAfterMount) return;
    void query.refetch({ cancelRefetch: false });
  });
  useEffect(() => {
    if (isSeen) refetchIfOnlyCached();
  }, [subject, isSeen]);
  const { refreshing, error: failure, ask } = useAskedFor(subject, query);
  const error = shown ? failure : null;
  return {
    data: shown ? (query.data ?? null) : null,
    error: error && (whyNot instanceof Function ? whyNot(error) : whyNot),
    notFound: httpStatus(error) === 404,
    waiting: shown && (query.isPending || query.isPlaceholderData) && !error,
    refreshing,
    refetch: (silent = false) => {
      if (shown) void (silent ? query.refetch() : ask());
    },
    subject,
  };
}
