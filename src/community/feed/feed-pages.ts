import { queryClient } from '@/core/query/query-client';

import type { Publicacion } from './api';
import { feedQuery } from './queries';

/** Flattens the pages without duplicates: new posts push older ones onto the next page. */
export function uniqueFeedItems(pages: { items: Publicacion[] }[]): Publicacion[] {
  const seen = new Set<number>();
  return pages.flatMap(({ items }) => items).filter(({ id }) => !seen.has(id) && seen.add(id));
}

/** Invalidates all lists of posts. Visible ones refetch now, the others when the user returns. */
export const readPostsAgain = () => queryClient.invalidateQueries({ queryKey: ['feed'] });

/** Puts a new post at the top of the cached feed, if the response included it, and refetches. */
export function showPublished(post: Partial<Publicacion> | undefined): void {
  queryClient.setQueryData(feedQuery.queryKey, (held) => {
    const [first, ...others] = held?.pages ?? [];
    if (!post?.id || !first) return held;
    return {
      ...held!,
      pages: [{ ...first, items: [post as Publicacion, ...first.items] }, ...others],
    };
  });
  void readPostsAgain();
}
