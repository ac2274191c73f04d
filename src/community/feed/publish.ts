import type { QueryClient } from '@tanstack/react-query';
import { isAxiosError } from 'axios';

import { isUnanswered, mayBeDone } from '@/core/api/errors';

import { createPost } from './api';
import { feedQuery } from './queries';

export type NewPost = { photo?: string; text: string };

/** Publishes a post. When the server doesn't confirm it, it may be in the feed: then it isn't sent again. */
export async function publishOnce(
  cache: QueryClient,
  { photo, text }: { photo: string; text: string },
  author: number,
): Promise<void> {
  const before = cache.getQueryData(feedQuery.queryKey)?.pages.flatMap(({ items }) => items);
  try {
    await createPost(photo, text);
  } catch (failure) {
    if (!mayBeDone(failure)) throw failure;
    const feed = await cache
      .fetchInfiniteQuery({ ...feedQuery, staleTime: 0 })
      .catch(() => undefined);
    const known = new Set(before?.map(({ id }) => id));
    const arrived = feed?.pages[0]?.items.some(
      (post) =>
        !known.has(post.id) &&
        Number(post.author.person_id) === author &&
        (post.caption ?? '').trim() === text.trim(),
    );
    if (!before || !arrived) throw failure;
  }
}

/** Why a post wasn't published, in the server's words where it has any. */
export function whyNotPublished(failure: unknown): string {
  if (isUnanswered(failure)) {
    return 'El servidor no respondió. Mira en el feed si ya está antes de intentarlo de nuevo.';
  }
  const message = isAxiosError(failure) ? wordsOf(failure.response?.data?.message) : '';
  return message || 'No se pudo publicar. Intenta de nuevo.';
}

/** Some refusals come as a list of messages, or as one for each field. */
function wordsOf(message: unknown): string {
  if (typeof message === 'string' || typeof message === 'number') return String(message).trim();
  if (typeof message !== 'object' || message === null) return '';
  return Object.values(message).map(wordsOf).filter(Boolean).join(' ');
}
