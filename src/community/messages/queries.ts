import { queryOptions } from '@tanstack/react-query';

import { mensajes } from './api';

/** The members the user can write to. The list and every conversation share this query. */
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
    // Refetch on opening, so that a message just notified doesn't wait for the first poll.
    staleTime: 0,
  });
