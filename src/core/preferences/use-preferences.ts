import { dataOf, dataOrNull } from '@/core/api/answers';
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

/** The member's language, time zone and theme, with the translator that follows the language. */
export function usePreferencias() {
  const { user, token } = useAuth();
  const key = ['cuenta', 'preferencias', user?.id];
  const query = useQuery(
    {
      queryKey: key,
      queryFn: async (): Promise<Preferencias | null> =>
        dataOrNull((await api.get('/taller/preferencias')).data),
      enabled: !!token && user?.id != null,
      meta: { news: 'later' },
    },
    queryClient,
  );
  const preferencias = query.data ?? DEFAULTS;
  // A start without connection leaves the user unknown: nothing loads by itself then, but a retry does.
  const stuck = !!token && user?.id == null && !query.data;

  // Each property of the query that is read here draws all readers again when it changes.
  return {
    isPending: query.isPending && !stuck,
    isError: query.isError || stuck,
    refetch: query.refetch,
    preferencias,
    t: (es: string, en: string) => (preferencias.idioma === 'en' ? en : es),
    guardar: async (changed: Preferencias) => {
      const saved = dataOf<Preferencias>((await api.put('/taller/preferencias', changed)).data);
      await queryClient.cancelQueries({ queryKey: key });
      queryClient.setQueryData(key, saved);
    },
  };
}
