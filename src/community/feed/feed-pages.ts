import type { InfiniteData } from '@tanstack/react-query';

import type { PaginaComunidad } from '@/community/pages';
import { queryClient } from '@/core/query/query-client';

import type { Publicacion } from './api';
import { feedQuery, portfolioQuery } from './queries';

type Pages = InfiniteData<PaginaComunidad<Publicacion>, number>;

/** One list of what the pages hold. New posts push others onto the next page, where they come again. */
export function uniqueFeedItems(pages: { items: Publicacion[] }[]): Publicacion[] {
  const seen = new Set<number>();
  return pages.flatMap(({ items }) => items).filter(({ id }) => !seen.has(id) && seen.add(id));
}

/** The lists of posts are read again when somebody comes back to them, or at once where they are looked at. */
export const readPostsAgain = () => queryClient.invalidateQueries({ queryKey: ['feed'] });

const withFirst = (post: Publicacion) => (held: Pages | undefined) => {
  const [first, ...others] = held?.pages ?? [];
  return first && { ...held!, pages: [{ ...first, items: [post, ...first.items] }, ...others] };
};

/** Shows a new post at the top of the lists that it belongs to, as far as the server told of it. */
export function showPublished(post: Publicacion | undefined): void {
  if (post?.id) {
    queryClient.setQueryData(feedQuery.queryKey, withFirst(post));
    queryClient.setQueryData(portfolioQuery(post.author.person_id).queryKey, withFirst(post));
  }
  void readPostsAgain();
}

/** The newest post that was read so far. */
export const newestPost = (): number =>
  Math.max(
    0,
    ...(queryClient.getQueryData(feedQuery.queryKey)?.pages[0]?.items ?? []).map(({ id }) => id),
  );
