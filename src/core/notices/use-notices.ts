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
    staleTime: EVERY,
  });

let newest: number | undefined;

/** A notice tells of something that happened elsewhere: what the app shows may be older. */
function listen(id = 0): void {
  if (newest !== undefined && id > newest) tellNews(true);
  newest = id;
}

/**
 * One page of the member's notices, read again and again. The bell and the notices screen share the first,
 * and who opens the screen gets it `anew`.
 */
export function useNotices(page: number, anew = false) {
  const { token, user } = useAuth();
  const query = noticesQuery(user?.id, page);
  return useQuery({ ...query, enabled: !!token, ...(anew && { staleTime: 0 }) });
}
