import { useQuery } from '@tanstack/react-query';

import { useAuth } from '@/core/session/auth-provider';

import { mensajes } from './api';

export const claveContactos = (usuario?: number) => ['mensajes', usuario, 'contactos'];

/** The members one can write to. The list and every conversation share one answer. */
export function useContactos({ enabled = true } = {}) {
  const { user } = useAuth();
  return useQuery({
    queryKey: claveContactos(user?.id),
    queryFn: mensajes.contactos,
    enabled,
  });
}
