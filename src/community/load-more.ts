import type { InfiniteData, UseInfiniteQueryResult } from '@tanstack/react-query';

type Lista = Pick<
  UseInfiniteQueryResult<InfiniteData<unknown>>,
  'hasNextPage' | 'isFetchingNextPage' | 'isFetching'
> & {
  refetch: (options: { cancelRefetch: boolean }) => Promise<unknown>;
  fetchNextPage: () => Promise<unknown>;
};

/** Brings the next page of a list, if there is one and it isn't on its way. */
export async function cargarMas(lista: Lista): Promise<void> {
  if (!lista.hasNextPage || lista.isFetchingNextPage) return;
  // The next page would break off a refresh that is running.
  if (lista.isFetching) await lista.refetch({ cancelRefetch: false });
  await lista.fetchNextPage();
}
