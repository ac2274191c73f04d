/*
 * Sends a comment from a `Composer` and, when the answer is unclear, looks in the reloaded list
 * before reporting a failure. The refresh after a send isn't awaited, so the writer doesn't wait
 * for it.
 */
import { useQueryClient, type QueryClient } from '@tanstack/react-query';

import { Composer, useWriting } from '@/community/composer';
import { refreshAfterComment } from '@/community/refresh';
import { mayBeDone } from '@/core/api/errors';

import { addComment } from './api';
import { commentsQuery } from './queries';

/** Writes a comment on a post. */
export function CommentComposer({ postId }: { postId: number }) {
  const cache = useQueryClient();
  const writing = useWriting(`comment ${postId}`, async (text) => {
    await comment(cache, postId, text);
    void refreshAfterComment(cache, postId);
  });

  return (
    <Composer
      writing={writing}
      canSend={!!writing.text.trim()}
      field={{ 'aria-label': 'Comentario', placeholder: 'Escribe un comentario…' }}
      button={{ 'aria-label': 'Enviar comentario', icon: 'arrow-up' }}
      failed="No se pudo enviar tu comentario. Intenta de nuevo."
    />
  );
}

/** When the server doesn't confirm it, the comment may be among the others: then it isn't sent again. */
async function comment(cache: QueryClient, postId: number, text: string) {
  const query = commentsQuery(postId);
  // Taken before sending, as it tells older comments from the new one.
  const before = cache.getQueryData(query.queryKey)?.items;
  try {
    await addComment(postId, text);
  } catch (failure) {
    if (!mayBeDone(failure)) throw failure;
    const now = await cache.fetchQuery({ ...query, staleTime: 0 }).catch(() => undefined);
    // With ids 1 and 2 known, the same text under id 3 counts as sent, under id 2 it doesn't.
    // Without an earlier list, or if the reload fails, the first error is thrown.
    const known = new Set(before?.map(({ id }) => id));
    const arrived = now?.items.some(({ id, body }) => !known.has(id) && body === text);
    if (!before || !arrived) throw failure;
  }
}
