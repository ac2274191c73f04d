import { useQuery } from '@/core/query/use-query';
import { allClients, clientQuery } from '@/workshop/records/queries';
import type { Cliente } from '@/workshop/records/types';

/** The client of a quote: read by themselves, or else as the list knows them. */
export function useChosenClient(id: number | null): Cliente | undefined {
  const { data: own } = useQuery({ ...clientQuery(id ?? 0), enabled: id !== null });
  // It only looks: a save would otherwise wait until thousands of clients are read again.
  const { data: listed } = useQuery({
    ...allClients,
    enabled: false,
    select: (clients) => clients.find((client) => client.id === id),
  });
  return id === null ? undefined : (own ?? listed);
}
