import { queryOptions } from '@tanstack/react-query';

import { mensajes } from './api';

/** The members one can write to. The list and every conversation share one answer. */
export const contactsQuery = (userId: number | undefined) =>
  queryOptions({ queryKey: ['mensajes', userId, 'contactos'], queryFn: mensajes.contactos });

export const presenceQuery = (userId: number | undefined) =>
  queryOptions({
    queryKey: ['mensajes', userId, 'presencia'],
    queryFn: mensajes.presencia,
    refetchInterval: 15_000,
    retry: false,
  });

/** The newest page of a conversation. */
export const threadQuery = (userId: number | undefined, other: number) =>
  queryOptions({
    queryKey: ['mensajes', userId, other],
    queryFn: () => mensajes.leer(other),
    refetchInterval: 3000,
    // A message just announced must not wait for the first round.
    staleTime: 0,
  });
