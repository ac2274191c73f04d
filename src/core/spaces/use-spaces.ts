import { dataOf, rowsOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';

import type { Workstation } from './workstation';

export async function readSpaces(): Promise<Workstation[]> {
  const { data } = await api.get('/admin/header-data');
  return rowsOf(dataOf<{ workstations?: unknown }>(data).workstations);
}

/**
 * The signed-in person's spaces, shared by all who ask within one query cache. Without a session
 * nothing is asked, so that no late refusal ends the session of whoever signs in next.
 */
export function useSpaces() {
  const { user, token } = useAuth();
  return useQuery({
    queryKey: ['workstations', user?.id],
    queryFn: readSpaces,
    enabled: !!token && user?.id != null,
    meta: { news: 'later' },
  });
}
