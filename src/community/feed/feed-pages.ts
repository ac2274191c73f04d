import { queryClient } from '@/core/query/query-client';

import type { Publicacion } from './api';
import { feedQuery } from './queries';

/** One list of what the pages hold. New posts push others onto the next page, where they come again. */
export function uniqueFeedItems(pages: { items: Publicacion[] }[]): Publicacion[] {
  const seen = new Set<number>();
  return pages.flatMap(({ items }) => items).filter(({ id }) => !seen.has(id) && seen.add(id));
}

/** The lists of posts are read again when somebody comes back to them, or at once where they are looked at. */
export const readPostsAgain = () => queryClient.invalidateQueries({ queryKey: ['feed'] });

/** Shows a new post at the top of the feed, as far as the server told of it. */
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
