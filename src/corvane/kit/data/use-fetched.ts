import type { QueryObserverOptions } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';

import { httpStatus } from '@/core/api/errors';
import { useInFront } from '@/core/navigation/use-in-front';
import { useQuery as useCachedQuery } from '@/core/query/use-query';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';

import { queryClient } from './query-client';
import { useAskedFor } from './use-asked-for';

export type Query<T> = {
  /** What the server says of it: null until its first answer, then the last good one, also beside an error. */
  data: T | null;
  error: string | null;
  /** The server says that there is no such record. */
  notFound: boolean;
  /** There is no answer yet to what is asked for, and no error either. */
  waiting: boolean;
  /** It is being read again because somebody asked for it. */
  refreshing: boolean;
  /** For somebody who asks for it. What changes is read again by itself: `silent` is for who was told. */
  refetch: (silent?: boolean) => void;
  /** Names what is asked for: another record has another name. */
  subject: string;
};

type Reading<T> = {
  key: readonly unknown[];
  read: () => Promise<T>;
  whyNot: string | ((failure: unknown) => string);
  shown?: boolean;
} & Pick<QueryObserverOptions<T>, 'staleTime' | 'refetchInterval' | 'placeholderData'>;

/**
 * `useQuery` for what a function of its own reads, such as `fetchRole`: `RecordView` and `rowsOfQuery`
 * take both. `whyNot` says why it failed. What shows only part of the time says when by `shown`.
 */
export const useFetched = <T>(
  key: readonly unknown[],
  read: () => Promise<T>,
  whyNot: Reading<T>['whyNot'],
  shown = true,
): Query<T> => useReading({ key, read, whyNot, shown });

/**
 * What all of the area's screens read records with. It stays what the server has: it is read again after
 * each change while its screen is looked at, and on coming back when something has changed since, when
 * it had failed, or when it is older than a minute. What others change all the time has a `staleTime` of
 * 0: it is read on each return.
 */
export function useReading<Read, T = Read>(
  { key, read, whyNot, shown = true, ...often }: Reading<Read>,
  select?: (read: Read) => T,
): Query<T> {
  const workstation = useActiveWorkstation();
  // What is opened again, as a sheet is, is asked for anew.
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
      // Colleagues and the chat socket change records without any write from this phone.
      refetchOnMount: 'always',
      ...often,
    },
    queryClient,
  );
  const subject = JSON.stringify(queryKey);
  // `refetchOnMount` misses a key that changes to a cached one (another filter or folder), and a screen
  // that mounts while it isn't in front. A query with its own `staleTime` decides by that.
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
