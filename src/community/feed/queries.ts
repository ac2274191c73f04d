import { infiniteQueryOptions, queryOptions } from '@tanstack/react-query';

import { fetchDirectory } from '@/community/directory/api';
import { nextPageOf } from '@/community/pages';

import { fetchComments, fetchFeed, type Publicacion } from './api';

/**
 * Refetching many pages after a like would be slow, so changes to a post update the cache directly.
 */
const POSTS = { news: 'elsewhere later' } as const;

/** The posts of everybody. */
export const feedQuery = infiniteQueryOptions({
  queryKey: ['feed'],
  queryFn: ({ pageParam }) => fetchFeed(pageParam),
  meta: POSTS,
  initialPageParam: 1,
  getNextPageParam: nextPageOf,
});

/** The posts of one member. */
export const portfolioQuery = (personId: number | undefined) =>
  infiniteQueryOptions({
    queryKey: ['feed', 'portafolio', personId],
    queryFn: ({ pageParam }) => fetchFeed(pageParam, personId),
    meta: POSTS,
    initialPageParam: 1,
    getNextPageParam: nextPageOf,
    enabled: !!personId,
  });

export const commentsQuery = (postId: number) =>
  queryOptions({
    queryKey: ['comentarios', postId],
    queryFn: () => fetchComments(postId),
  });

const FIVE_MINUTES = 300_000;

/** The directory row of a post's author, for the details that the post lacks. */
export const authorQuery = ({ person_id, name }: Publicacion['author']) =>
  queryOptions({
    queryKey: ['directorio', 'autor', person_id, name],
    queryFn: async () => {
      const { items } = await fetchDirectory(1, 100, { search: name! });
      return items.find(({ id }) => Number(id) === Number(person_id)) ?? null;
    },
    enabled: !!person_id && !!name?.trim(),
    staleTime: FIVE_MINUTES,
    refetchOnMount: true,
    meta: { news: 'never' },
    retry: false,
  });
