import { queryOptions } from '@tanstack/react-query';

import { dataOf, dataOrNull } from '@/core/api/answers';
import { changeRecord, type Stored } from '@/core/api/change-record';
import { api } from '@/core/api/client';
import { deviceZone } from '@/core/format/formatters';
import { queryClient } from '@/core/query/query-client';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';

import type { Preferencias } from './types';

/** The phone's time zone. */
export const zonaDispositivo = deviceZone;

/**
 * The preferences until the member's own have loaded. The time zone is a getter, because looking it
 * up is slow and few screens need it.
 */
const DEFAULTS: Preferencias = {
  idioma: 'es',
  get zona_horaria() {
    return zonaDispositivo();
  },
};

const preferencesQuery = (userId: number | undefined) =>
  queryOptions({
    queryKey: ['cuenta', 'preferencias', userId],
    queryFn: async (): Promise<Preferencias | null> =>
      dataOrNull((await api.get('/taller/preferencias')).data),
    // The member's own edits update the cache directly.
    meta: { news: 'elsewhere later' },
  });

export function preferencesRecord(userId: number | undefined): Stored<Preferencias> {
  const query = preferencesQuery(userId);
  return {
    name: '/taller/preferencias',
    read: () => queryClient.fetchQuery({ ...query, staleTime: 0 }),
    write: async (all) => {
      const saved = dataOf<Preferencias>((await api.put('/taller/preferencias', all)).data);
      await queryClient.cancelQueries({ queryKey: query.queryKey });
      queryClient.setQueryData(query.queryKey, saved);
    },
  };
}

/** The member's language, time zone and theme, with the translator that follows the language. */
export function usePreferencias() {
  const { user, token } = useAuth();
  const enabled = !!token && user?.id != null;
  const query = useQuery({ ...preferencesQuery(user?.id), enabled }, queryClient);
  const preferencias = query.data ?? DEFAULTS;
  // After an offline start the user is unknown and the query is disabled. Report an error, so that
  // screens offer a retry.
  const stuck = !!token && user?.id == null && !query.data;

  // Every query property read here re-renders all users of this hook when it changes.
  return {
    isPending: query.isPending && !stuck,
    isError: query.isLoadingError || stuck,
    refetch: query.refetch,
    preferencias,
    t: (es: string, en: string) => (preferencias.idioma === 'en' ? en : es),
    /** Saves the given preferences. The others keep their current values on the server. */
    guardar: (changed: Partial<Preferencias>) =>
      changeRecord(preferencesRecord(user?.id), changed, preferencias),
  };
}
