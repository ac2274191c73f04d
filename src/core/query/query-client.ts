import { QueryClient, type QueryObserverOptions } from '@tanstack/react-query';

const clients: QueryClient[] = [];

/** A cache of server data. Each half of the app has one, with its own rule for how long it counts. */
export function createQueryClient(
  queries: Pick<QueryObserverOptions, 'staleTime' | 'gcTime' | 'retry'> = {},
): QueryClient {
  const client = new QueryClient({
    defaultOptions: { queries: { staleTime: 30_000, gcTime: 300_000, retry: 1, ...queries } },
  });
  clients.push(client);
  return client;
}

/** Leaves nothing of who has read so far. */
export const clearCaches = (): void => clients.forEach((client) => client.clear());

/**
 * Drops every answer that no screen shows now, in all caches, and reads the others again. So a
 * screen that an odd answer has ended can start anew, while the others keep what they have.
 */
export async function forgetAnswers(): Promise<void> {
  const refetching = clients.map((client) => {
    client.removeQueries({ predicate: (query) => !query.getObserversCount() });
    return client.refetchQueries({ type: 'active' });
  });
  await Promise.all(refetching);
}

/**
 * The cache of the community and the workshop. Hooks that the business area uses too, where another
 * cache is provided, ask for this one by name.
 */
export const queryClient = createQueryClient();
