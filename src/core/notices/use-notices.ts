import { queryOptions } from '@tanstack/react-query';

import { tellNews } from '@/core/api/news';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';

import { avisos } from './api';

const EVERY = 20_000;

const noticesQuery = (userId: number | undefined, page: number) =>
  queryOptions({
    queryKey: ['notificaciones', userId, page],
    queryFn: async () => {
      const notices = await avisos.listar(page);
      if (page === 1) listen(notices.data[0]?.id);
      return notices;
    },
    refetchInterval: EVERY,
    // Whoever comes back to a bell hears at once of what has happened elsewhere.
    staleTime: 0,
  });

let newest: number | undefined;

/** A notice tells of something that happened elsewhere: what the app shows may be older. */
function listen(id = 0): void {
  if (newest !== undefined && id > newest) tellNews(true);
  newest = id;
}

/** One page of the member's notices, read again and again. The bell and the notices screen share the first. */
export function useNotices(page: number) {
  const { token, user } = useAuth();
  return useQuery({ ...noticesQuery(user?.id, page), enabled: !!token });
}
