import {
  useInfiniteQuery as useCachedPages,
  useQuery as useCached,
  type QueryBooleanOption,
  type QueryClient,
} from '@tanstack/react-query';

import { useInFront } from '@/core/navigation/use-in-front';

/**
 * The cache's own hook, for screens: what nobody sees asks for nothing. It is read again when somebody
 * comes back to it, if something has changed since, it had failed, or it has grown old.
 */
export const useQuery: typeof useCached = (options: any, client?: QueryClient) =>
  useCached(useWhileSeen(options), client) as any;

export const useInfiniteQuery: typeof useCachedPages = (options: any, client?: QueryClient) =>
  useCachedPages(useWhileSeen(options), client) as any;

function useWhileSeen<Options extends { enabled?: QueryBooleanOption }>(options: Options): any {
  const inFront = useInFront();
  return { ...options, enabled: inFront && (options.enabled ?? true) };
}
