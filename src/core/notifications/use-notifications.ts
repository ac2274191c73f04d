import { queryOptions } from '@tanstack/react-query';

import { tellNews } from '@/core/api/news';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';

import { avisos } from './api';

const EVERY = 20_000;

const notificationsQuery = (userId: number | undefined, page: number) =>
  queryOptions({
    queryKey: ['notificaciones', userId, page],
    queryFn: async () => {
      const notifications = await avisos.listar(page);
      if (page === 1) listen(notifications.data[0]?.id);
      return notifications;
    },
    refetchInterval: EVERY,
    // Refetch whenever the user returns to a screen with the bell.
    staleTime: 0,
  });

let newest: number | undefined;

/** A new notification means that something changed on the server, so cached data is refetched. */
function listen(id = 0): void {
  if (newest !== undefined && id > newest) tellNews(true);
  newest = id;
}

/**
 * One page of the member's notifications, polled. The bell and the notifications screen share the
 * first page.
 */
export function useNotifications(page: number) {
  const { token, user } = useAuth();
  return useQuery({ ...notificationsQuery(user?.id, page), enabled: !!token });
}
