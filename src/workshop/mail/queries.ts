import { queryOptions } from '@tanstack/react-query';

import { parseServerDate } from '@/core/dates/server-date';

import { correo } from './correo';
import type { BandejaCorreo } from './types';

/** All mailboxes as one, polled while the screen is in front. */
export const inboxQuery = (userId: number | undefined) =>
  queryOptions({
    queryKey: ['correo', userId, 'todos'],
    queryFn: correo.todos,
    // Refetch whenever the user returns to the screen.
    staleTime: 0,
    refetchInterval: ({ state }) => nextRead(state.data),
  });

/** The poll interval, in ms: shorter while a recent message is still being sent. */
function nextRead(box: BandejaCorreo | undefined): number {
  const isLeaving = box?.messages.some(({ direction, created_at }) => {
    const written = parseServerDate(created_at)?.getTime() ?? 0;
    return (direction === 'queued' || direction === 'sending') && Date.now() - written < 120_000;
  });
  return isLeaving ? 3000 : 15_000;
}

/**
 * The workshop's orders for a web domain. New mailboxes are created on the domain whose order is
 * active.
 */
export const domainOrdersQuery = (userId: number | undefined) =>
  queryOptions({
    queryKey: ['domain-orders', userId],
    queryFn: correo.pedidos,
    enabled: userId != null,
  });
