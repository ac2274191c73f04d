import { QueryClient } from '@tanstack/react-query';

/** A cache of server data. Each half of the app has one; both behave alike. */
export function createQueryClient(): QueryClient {
  return new QueryClient({
    defaultOptions: {
      queries: { staleTime: 30_000, gcTime: 300_000, retry: 1 },
    },
  });
}

/** The cache of the community and the workshop. */
export const queryClient = createQueryClient();
