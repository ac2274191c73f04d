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
 * The signed-in user's spaces. Sends no request while signed out, so that a late 401 can't end the
 * next user's session.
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
