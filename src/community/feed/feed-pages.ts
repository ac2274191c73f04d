import type { InfiniteData, QueryClient } from '@tanstack/react-query';

import type { PaginaComunidad } from '@/community/pages';

import type { Publicacion } from './api';

type Pages = { items: Publicacion[] }[];

/** One list of what the pages hold. New posts push others onto the next page, where they come again. */
export function uniqueFeedItems(pages: Pages): Publicacion[] {
  const seen = new Set<number>();
  return pages.flatMap(({ items }) => items).filter(({ id }) => !seen.has(id) && seen.add(id));
}

/**
 * Puts other posts, or none, in the place of one in the feed that is already loaded. A page still on
 * its way was asked for before and would undo it, so then it is done once more.
 */
export async function replacePost(
  cache: QueryClient,
  id: number,
  replace: (post: Publicacion) => Publicacion[],
): Promise<void> {
  const write = () =>
    cache.setQueryData<InfiniteData<PaginaComunidad<Publicacion>>>(
      ['feed'],
      (held) =>
        held && {
          ...held,
          pages: held.pages.map((page) => ({
            ...page,
            items: page.items.flatMap((post) => (post.id === id ? replace(post) : [post])),
          })),
        },
    );
  write();
  const feed = cache.getQueryCache().find({ queryKey: ['feed'], exact: true });
  if (feed?.state.fetchStatus !== 'fetching') return;
  await feed.promise?.catch(() => undefined);
  write();
}

/**
 * Reads the posts again, the members' own lists included. Where the authors work is kept under the
 * same key, but no post changes that.
 */
export const refreshPosts = (cache: QueryClient): Promise<void> =>
  cache.invalidateQueries({
    queryKey: ['feed'],
    predicate: ({ queryKey }) => queryKey[1] !== 'author-location',
  });

/** After a photo came or went: the posts, and all that shows or counts a member's work. */
export const refreshWork = (cache: QueryClient) =>
  Promise.all([
    refreshPosts(cache),
    ...[['directorio'], ['tapicero'], ['cuenta', 'social']].map((queryKey) =>
      cache.invalidateQueries({ queryKey }),
    ),
  ]);
