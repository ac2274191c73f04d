import { queryOptions } from '@tanstack/react-query';

import { dataOrNull } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { queryClient } from '@/core/query/query-client';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';

/** The signed-in user's own workshop. */
export type TallerPropio = {
  workstation_id?: number | null;
  /** True until the owner has finished the workshop's setup. */
  requiere_configuracion: boolean;
};

/** The signed-in user's own workshop, or null when there is none. */
export async function verTallerPropio(): Promise<TallerPropio | null> {
  return dataOrNull((await api.get('/taller/propio')).data);
}

/** The query for the user's own workshop. All screens share its cache entry. */
const ownWorkshopQuery = (userId: number | undefined) =>
  queryOptions({
    queryKey: ['taller', 'propio', userId],
    queryFn: verTallerPropio,
    meta: { news: 'later' },
  });

type Observation = {
  enabled?: boolean;
  /** Polling interval while the app is in the foreground, in ms. */
  refetchInterval?: number;
  staleTime?: number;
};

/** The signed-in user's own workshop. Sends no request while signed out. */
export function useTallerPropio({ enabled = true, ...observation }: Observation = {}) {
  const { user, token } = useAuth();
  return useQuery(
    {
      ...ownWorkshopQuery(user?.id),
      ...observation,
      enabled: enabled && !!token && user?.id != null,
    },
    queryClient,
  );
}

/**
 * Fetches the user's workshop, bypassing the cache, for decisions that stale data could get wrong.
 */
export async function leerTallerPropio(userId: number): Promise<TallerPropio | null> {
  const query = ownWorkshopQuery(userId);
  // A fetch in flight may predate the caller's write, so don't reuse it.
  await queryClient.cancelQueries({ queryKey: query.queryKey });
  return queryClient.fetchQuery({ ...query, staleTime: 0 });
}
