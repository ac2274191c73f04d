import { useQuery } from '@tanstack/react-query';

import { useAuth } from '@/core/session/auth-provider';

import { avisos } from './api';

/** One page of the member's notices. The bell and the notices screen share the first. */
export function useAvisos(pagina: number, { cada }: { cada?: number } = {}) {
  const { token, user } = useAuth();
  return useQuery({
    queryKey: ['notificaciones', user?.id, pagina],
    queryFn: () => avisos.listar(pagina),
    enabled: !!token,
    refetchInterval: cada,
  });
}
