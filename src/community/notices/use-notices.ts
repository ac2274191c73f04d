import { useQuery } from '@tanstack/react-query';

import { useAuth } from '@/core/session/auth-provider';

import { avisos } from './api';

/** One page of the member's notices. The bell and the notices screen share the first. */
export function useNotices(page: number, { every }: { every?: number } = {}) {
  const { token, user } = useAuth();
  return useQuery({
    queryKey: ['notificaciones', user?.id, page],
    queryFn: () => avisos.listar(page),
    enabled: !!token,
    refetchInterval: every,
  });
}
