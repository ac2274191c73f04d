import { queryOptions } from '@tanstack/react-query';

import { dataOf, dataOrNull } from '@/core/api/answers';
import { changeRecord, type Stored } from '@/core/api/change-record';
import { api } from '@/core/api/client';
import { deviceZone } from '@/core/format/formatters';
import { queryClient } from '@/core/query/query-client';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';

import type { Preferencias } from './types';

/** The phone's own zone. */
export const zonaDispositivo = deviceZone;

/** Until the member's own are there. The phone takes its time to tell its zone: few screens ask. */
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
    // What members change of them is put in.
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
  // A start without connection leaves the user unknown: nothing loads by itself then, but a retry does.
  const stuck = !!token && user?.id == null && !query.data;

  // Each property of the query that is read here draws all readers again when it changes.
  return {
    isPending: query.isPending && !stuck,
    isError: query.isLoadingError || stuck,
    refetch: query.refetch,
    preferencias,
    t: (es: string, en: string) => (preferencias.idioma === 'en' ? en : es),
    /** Saves some of them, and leaves the others as they are by now. */
    guardar: (changed: Partial<Preferencias>) =>
      changeRecord(preferencesRecord(user?.id), changed, preferencias),
  };
}
