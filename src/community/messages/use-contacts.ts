import { useQuery } from '@tanstack/react-query';

import { useAuth } from '@/core/session/auth-provider';

import { mensajes } from './api';

export const contactsKey = (userId?: number) => ['mensajes', userId, 'contactos'];

/** The members one can write to. The list and every conversation share one answer. */
export function useContacts({ enabled = true } = {}) {
  const { user } = useAuth();
  return useQuery({
    queryKey: contactsKey(user?.id),
    queryFn: mensajes.contactos,
    enabled,
  });
}
