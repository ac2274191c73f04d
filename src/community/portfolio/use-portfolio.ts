import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { socialSummaryQuery } from '@/community/account/queries';
import { deletePost } from '@/community/feed/api';
import { uniqueFeedItems } from '@/community/feed/feed-pages';
import { portfolioQuery } from '@/community/feed/queries';
import { refreshAfterWork } from '@/community/refresh';
import { mayBeDone } from '@/core/api/errors';
import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { subirImagen } from '@/core/profile/upload-image';
import { useInfiniteQuery, useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

/** The member's counts and photos. A photo is a post without words: it comes and goes as one. */
export function usePortfolio() {
  const cache = useQueryClient();
  const { user } = useAuth();
  const summary = useQuery(socialSummaryQuery(user));
  const myId = summary.data?.id;
  const posts = useInfiniteQuery(portfolioQuery(myId));
  const { busy: adding, run: runAdding } = useOneAtATime();
  const { run: runDeleting } = useOneAtATime();
  const [deleting, setDeleting] = useState<number>();

  const newestPost = () => {
    const pages = cache.getQueryData(portfolioQuery(myId).queryKey)?.pages;
    return pages && Math.max(0, ...pages.flatMap(({ items }) => items.map(({ id }) => id)));
  };
  const addPhoto = () =>
    runAdding(async () => {
      const before = newestPost();
      try {
        if (await subirImagen('/admin/feed', [4, 3])) await refreshAfterWork(cache);
      } catch (failure) {
        // It may have arrived all the same: then it shows, which says enough.
        if (mayBeDone(failure)) await refreshAfterWork(cache);
        if (before !== undefined && newestPost()! > before) return;
        showAlert('No se pudo subir la foto', 'Prueba con una imagen JPG o PNG de menos de 10 MB.');
      }
    });

  const deletePhoto = async (id: number) => {
    const sure = await askToConfirm({
      title: 'Eliminar foto',
      message:
        'También se eliminará la publicación del feed y sus comentarios. Esta acción no se puede deshacer desde la app.',
      action: 'Eliminar',
      cancel: 'Cancelar',
      destructive: true,
    });
    if (!sure) return;
    await runDeleting(async () => {
      setDeleting(id);
      try {
        await deletePost(id);
        await refreshAfterWork(cache);
      } catch {
        showAlert('No se pudo eliminar', 'Intenta de nuevo.');
      }
      setDeleting(undefined);
    });
  };

  return {
    summary,
    posts,
    photos:
      posts.data &&
      uniqueFeedItems(posts.data.pages).filter(
        ({ image_url, author }) => image_url && Number(author.person_id) === Number(myId),
      ),
    adding,
    addPhoto,
    /** The post that is being deleted. */
    deleting,
    deletePhoto,
    readAgain: () => Promise.all([summary.refetch(), myId && posts.refetch()]),
  };
}
