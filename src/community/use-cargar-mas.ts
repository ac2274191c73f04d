import type { InfiniteData, UseInfiniteQueryResult } from '@tanstack/react-query';
import { useIsFocused } from 'expo-router';

type Lista = Pick<
  UseInfiniteQueryResult<InfiniteData<unknown>>,
  'hasNextPage' | 'isFetchingNextPage' | 'isFetching'
> & {
  refetch: (options: { cancelRefetch: boolean }) => Promise<unknown>;
  fetchNextPage: () => Promise<unknown>;
};

/** Brings the next page of a list, if there is one and it isn't on its way. */
export function useCargarMas(lista: Lista): () => Promise<void> {
  const alFrente = useIsFocused();
  return async () => {
    // A list that is covered has no height in a browser, and always seems to be at its end.
    if (!alFrente || !lista.hasNextPage || lista.isFetchingNextPage) return;
    // The next page would break off a refresh that is running.
    if (lista.isFetching) await lista.refetch({ cancelRefetch: false });
    await lista.fetchNextPage();
  };
}
