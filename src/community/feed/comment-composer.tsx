import { useQueryClient } from '@tanstack/react-query';

import { Composer, useWriting } from '@/community/composer';

import { addComment } from './api';
import { refreshPosts } from './feed-pages';

/** Writes a comment on a post. */
export function CommentComposer({ postId }: { postId: number }) {
  const cache = useQueryClient();

  /** The comment itself comes first; the numbers that follow from it can wait. */
  const refresh = async () => {
    await cache.invalidateQueries({ queryKey: ['comentarios', postId] });
    await refreshPosts(cache);
    await cache.invalidateQueries({ queryKey: ['ranking'] });
  };
  const writing = useWriting(async (text) => {
    await addComment(postId, text);
    void refresh();
  });

  return (
    <Composer
      writing={writing}
      // An address may name no post at all.
      canSend={!!writing.text.trim() && Number.isFinite(postId)}
      field={{ 'aria-label': 'Comentario', placeholder: 'Escribe un comentario…' }}
      button={{ 'aria-label': 'Enviar comentario', icon: 'arrow-up' }}
      failed="No se pudo enviar tu comentario. Intenta de nuevo."
    />
  );
}
