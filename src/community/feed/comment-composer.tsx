import { useQueryClient } from '@tanstack/react-query';

import { Redactor, useEscrito } from '@/community/composer';

import { addComment } from './api';
import { refreshPosts } from './feed-pages';

/** Writes a comment on a post. */
export function CommentComposer({ postId }: { postId: number }) {
  const cache = useQueryClient();

  /** The comment itself comes first; the numbers that follow from it can wait. */
  const mostrar = async () => {
    await cache.invalidateQueries({ queryKey: ['comentarios', postId] });
    await refreshPosts(cache);
    await cache.invalidateQueries({ queryKey: ['ranking'] });
  };
  const escrito = useEscrito(async (texto) => {
    await addComment(postId, texto);
    void mostrar();
  });

  return (
    <Redactor
      escrito={escrito}
      // An address may name no post at all.
      puedeEnviar={!!escrito.texto.trim() && Number.isFinite(postId)}
      campo={{ 'aria-label': 'Comentario', placeholder: 'Escribe un comentario…' }}
      boton={{ 'aria-label': 'Enviar comentario', icono: 'arrow-up' }}
      fallo="No se pudo enviar tu comentario. Intenta de nuevo."
    />
  );
}
