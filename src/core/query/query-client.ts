import { QueryClient } from '@tanstack/react-query';

/** A cache of server data. Each half of the app has one; both behave alike. */
export function createQueryClient(): QueryClient {
  return new QueryClient({
    defaultOptions: {
      queries: { staleTime: 30_000, gcTime: 300_000, retry: 1 },
    },
  });
}

/**
 * The cache of the community and the workshop. Hooks that the business area uses too, where another
 * cache is provided, ask for this one by name.
 */
export const queryClient = createQueryClient();
