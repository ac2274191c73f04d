import { useQuery, useQueryClient } from '@tanstack/react-query';

import { allClients, clientQuery } from '@/workshop/records/queries';
import type { Cliente } from '@/workshop/records/types';

/** The client of a quote: as the list knows them, until they are read by themselves. */
export function useChosenClient(id: number | null): Cliente | undefined {
  const cache = useQueryClient();
  const { data } = useQuery({
    ...clientQuery(id ?? 0),
    enabled: id !== null,
    placeholderData: () =>
      cache.getQueryData(allClients.queryKey)?.find((client) => client.id === id),
  });
  return id === null ? undefined : data;
}
