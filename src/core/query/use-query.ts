import {
  useInfiniteQuery as useCachedPages,
  useQuery as useCached,
  type QueryBooleanOption,
  type QueryClient,
} from '@tanstack/react-query';

import { useInFront } from '@/core/navigation/use-in-front';

/**
 * TanStack's `useQuery`, paused while its screen isn't in front. When the user returns, it
 * refetches if the data was invalidated, is stale, or failed to load.
 *
 * Import this one in the community and the workshop. The firm's screens import `useQuery` of
 * `corvane/kit/data/use-query`, which takes a path and uses the business cache.
 */
export const useQuery: typeof useCached = (options: any, client?: QueryClient) =>
  useCached(useWhileSeen(options), client) as any;

export const useInfiniteQuery: typeof useCachedPages = (options: any, client?: QueryClient) =>
  useCachedPages(useWhileSeen(options), client) as any;

function useWhileSeen<Options extends { enabled?: QueryBooleanOption }>(options: Options): any {
  const inFront = useInFront();
  return { ...options, enabled: inFront && (options.enabled ?? true) };
}
