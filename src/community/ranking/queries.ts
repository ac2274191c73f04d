import { infiniteQueryOptions } from '@tanstack/react-query';

import { fetchRanking } from './api';

/** The ranking of one country, or of the whole world. */
export const rankingQuery = (userId: number | undefined, country: string | null) =>
  infiniteQueryOptions({
    queryKey: ['ranking', userId, country],
    queryFn: ({ pageParam }) => fetchRanking(country, pageParam),
    initialPageParam: 1,
    meta: { news: 'later' },
    getNextPageParam: ({ meta }) =>
      meta.current_page < meta.last_page ? meta.current_page + 1 : undefined,
    // Refetch the ranking whenever the user comes to its screen.
    staleTime: 0,
  });
