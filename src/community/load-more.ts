import type { InfiniteData, UseInfiniteQueryResult } from '@tanstack/react-query';

type PagedList = Pick<
  UseInfiniteQueryResult<InfiniteData<unknown>>,
  'hasNextPage' | 'isFetchingNextPage' | 'isFetching'
> & {
  refetch: (options: { cancelRefetch: boolean }) => Promise<unknown>;
  fetchNextPage: () => Promise<unknown>;
};

/** Brings the next page of a list, if there is one and it isn't on its way. */
export async function loadMore(list: PagedList): Promise<void> {
  if (!list.hasNextPage || list.isFetchingNextPage) return;
  // The next page would break off a refresh that is running.
  if (list.isFetching) await list.refetch({ cancelRefetch: false });
  await list.fetchNextPage();
}
