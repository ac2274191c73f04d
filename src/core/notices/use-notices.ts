import { queryOptions, useQuery } from '@tanstack/react-query';

import { useAuth } from '@/core/session/auth-provider';

import { avisos } from './api';

const noticesQuery = (userId: number | undefined, page: number) =>
  queryOptions({
    queryKey: ['notificaciones', userId, page],
    queryFn: () => avisos.listar(page),
  });

/** One page of the member's notices. The bell and the notices screen share the first. */
export function useNotices(page: number, { every }: { every?: number } = {}) {
  const { token, user } = useAuth();
  return useQuery({ ...noticesQuery(user?.id, page), enabled: !!token, refetchInterval: every });
}
