import type { InfiniteData, QueryClient } from '@tanstack/react-query';

import type { PaginaComunidad } from '@/community/pages';

import type { Publicacion } from './api';
import { feedQuery } from './queries';

type Pages = { items: Publicacion[] }[];

/** One list of what the pages hold. New posts push others onto the next page, where they come again. */
export function uniqueFeedItems(pages: Pages): Publicacion[] {
  const seen = new Set<number>();
  return pages.flatMap(({ items }) => items).filter(({ id }) => !seen.has(id) && seen.add(id));
}

/** The feed and the members' own lists of posts. */
const LISTS = {
  queryKey: feedQuery.queryKey,
  predicate: ({ queryKey }: { queryKey: readonly unknown[] }) =>
    queryKey.length === 1 || queryKey[1] === 'portafolio',
};

/**
 * Puts other posts, or none, in the place of one in the lists that are already loaded. A page still
 * on its way was asked for before and would undo it, so then it is done once more.
 */
export async function replacePost(
  cache: QueryClient,
  id: number,
  replace: (post: Publicacion) => Publicacion[],
): Promise<void> {
  const write = () =>
    cache.setQueriesData<InfiniteData<PaginaComunidad<Publicacion>>>(
      LISTS,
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
  const underWay = cache.getQueryCache().findAll({ ...LISTS, fetchStatus: 'fetching' });
  if (!underWay.length) return;
  await Promise.all(underWay.map(({ promise }) => promise?.catch(() => undefined)));
  write();
}
