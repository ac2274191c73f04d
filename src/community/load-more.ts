import type { InfiniteData, UseInfiniteQueryResult } from '@tanstack/react-query';

type PagedList = Pick<
  UseInfiniteQueryResult<InfiniteData<unknown>>,
  'hasNextPage' | 'isFetchingNextPage' | 'isFetching'
> & {
  refetch: (options: { cancelRefetch: boolean }) => Promise<unknown>;
  fetchNextPage: () => Promise<unknown>;
};

/** Fetches the next page of a list, if there is one and it isn't already loading. */
export async function loadMore(list: PagedList): Promise<void> {
  if (!list.hasNextPage || list.isFetchingNextPage) return;
  // Wait for a refetch in flight: fetching the next page would cancel it.
  if (list.isFetching) await list.refetch({ cancelRefetch: false });
  await list.fetchNextPage();
}
