import { useQuery } from '@/core/query/use-query';
import { allClients, clientQuery } from '@/workshop/records/queries';
import type { Cliente } from '@/workshop/records/types';

/** The client of a quote: fetched singly, or else taken from the cached list. */
export function useChosenClient(id: number | null): Cliente | undefined {
  const { data: own } = useQuery({ ...clientQuery(id ?? 0), enabled: id !== null });
  // Only reads the cached list. If this query fetched, each save would wait for the refetch of
  // thousands of clients.
  const { data: listed } = useQuery({
    ...allClients,
    enabled: false,
    select: (clients) => clients.find((client) => client.id === id),
  });
  return id === null ? undefined : (own ?? listed);
}
