import { useQuery } from '@tanstack/react-query';

import { useAuth } from '@/core/session/auth-provider';

import { mensajes } from './api';
import { presenceLine } from './presence';

/** What stands under a member's name while one writes to them. */
export function usePresence(person: number, active: boolean): string | null {
  const { user } = useAuth();
  const { data, isError } = useQuery({
    queryKey: ['mensajes', user?.id, 'presencia'],
    queryFn: mensajes.presencia,
    select: (presence) => presenceLine(presence, person),
    enabled: active,
    refetchInterval: 15_000,
    retry: false,
  });
  return (active && !isError && data) || null;
}
