import type { InvalidateOptions, QueryClient } from '@tanstack/react-query';

/*
 * What has to be read again after something happened, each under the name of what did. The keys are
 * families: each covers all lists and records that begin with it.
 */

const refresh = (cache: QueryClient, ...keys: unknown[][]) =>
  Promise.all(keys.map((queryKey) => cache.invalidateQueries({ queryKey })));

/**
 * The posts, the members' own lists included. Where the authors work is kept under the same key, but
 * no post changes that.
 */
export const refreshPosts = (cache: QueryClient): Promise<void> =>
  cache.invalidateQueries({
    queryKey: ['feed'],
    predicate: ({ queryKey }) => queryKey[1] !== 'author-location',
  });

/** After a photo came or went: the posts, and all that shows or counts a member's work. */
export const refreshAfterWork = (cache: QueryClient) =>
  Promise.all([refreshPosts(cache), refreshWorkCounts(cache)]);

/** The same without the posts, for when the lists already show it. */
export const refreshWorkCounts = (cache: QueryClient) =>
  refresh(cache, ['directorio'], ['tapicero'], ['cuenta', 'social'], ['ranking']);

export const refreshAfterLike = (cache: QueryClient) => refresh(cache, ['ranking']);

/** The comment itself comes first; the numbers that follow from it can wait. */
export async function refreshAfterComment(cache: QueryClient, postId: number): Promise<void> {
  await refresh(cache, ['comentarios', postId]);
  await refreshPosts(cache);
  await refresh(cache, ['ranking']);
}

/** After somebody was followed, or no longer is. */
export const refreshAfterFollow = (cache: QueryClient, slug: string) =>
  refresh(cache, ['directorio'], ['tapicero', slug], ['cuenta', 'social']);

/** After a message was sent: the conversation, and the list where it is now the last one. */
export const refreshAfterMessage = (cache: QueryClient, userId: number | undefined, to: number) =>
  refresh(cache, ['mensajes', userId, to], ['mensajes', userId, 'contactos']);

/** After messages were seen: the list, which shows how many weren't. */
export const refreshUnreadMessages = (cache: QueryClient, userId: number | undefined) =>
  refresh(cache, ['mensajes', userId, 'contactos']);

/** After notices were read: every page of them, and the bell. */
export const refreshNotices = (cache: QueryClient, options?: InvalidateOptions) =>
  cache.invalidateQueries({ queryKey: ['notificaciones'] }, options);

/** After members changed what they show of themselves: wherever they are shown. */
export const refreshAfterProfile = (cache: QueryClient, userId: number | undefined) =>
  refresh(
    cache,
    ['cuenta', 'perfil', userId],
    // The city that quotes from photos begin with.
    ['perfil', userId],
    ['directorio'],
    ['tapicero'],
    ['feed'],
    ['ranking'],
    ['mensajes'],
  );
