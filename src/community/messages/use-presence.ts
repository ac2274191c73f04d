import { useQuery } from '@tanstack/react-query';

import { useAuth } from '@/core/session/auth-provider';

import { mensajes } from './api';
import { lineaDePresencia } from './presence';

/** What stands under a member's name while one writes to them. */
export function usePresencia(persona: number, activo: boolean): string | null {
  const { user } = useAuth();
  const { data, isError } = useQuery({
    queryKey: ['mensajes', user?.id, 'presencia'],
    queryFn: mensajes.presencia,
    select: (presencia) => lineaDePresencia(presencia, persona),
    enabled: activo,
    refetchInterval: 15_000,
    retry: false,
  });
  return (activo && !isError && data) || null;
}
