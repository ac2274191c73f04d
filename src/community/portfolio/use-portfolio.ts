import { useInfiniteQuery, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { deletePost, fetchFeed } from '@/community/feed/api';
import { refreshWork, uniqueFeedItems } from '@/community/feed/feed-pages';
import { siguientePagina } from '@/community/pages';
import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { readSocialSummary } from '@/core/profile/own-profile';
import { subirImagen } from '@/core/profile/upload-image';
import { useAuth } from '@/core/session/auth-provider';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

/** The member's counts and photos. A photo is a post without words: it comes and goes as one. */
export function usePortafolio() {
  const cache = useQueryClient();
  const { user } = useAuth();
  const resumen = useQuery({
    queryKey: ['cuenta', 'social', user?.id],
    queryFn: readSocialSummary,
    enabled: !!user,
  });
  const miId = resumen.data?.id;
  const publicaciones = useInfiniteQuery({
    queryKey: ['feed', 'portafolio', miId],
    queryFn: ({ pageParam }) => fetchFeed(pageParam, miId),
    initialPageParam: 1,
    getNextPageParam: siguientePagina,
    enabled: !!miId,
  });
  const { busy: agregando, run: alAgregar } = useOneAtATime();
  const { run: alBorrar } = useOneAtATime();
  const [borrando, setBorrando] = useState<number>();

  const agregar = () =>
    alAgregar(async () => {
      try {
        if (await subirImagen('/admin/feed', [4, 3])) await refreshWork(cache);
      } catch {
        showAlert('No se pudo subir la foto', 'Prueba con una imagen JPG o PNG de menos de 10 MB.');
      }
    });

  const eliminar = async (id: number) => {
    const seguro = await askToConfirm({
      title: 'Eliminar foto',
      message:
        'También se eliminará la publicación del feed y sus comentarios. Esta acción no se puede deshacer desde la app.',
      action: 'Eliminar',
      cancel: 'Cancelar',
      destructive: true,
    });
    if (!seguro) return;
    await alBorrar(async () => {
      setBorrando(id);
      try {
        await deletePost(id);
        await refreshWork(cache);
      } catch {
        showAlert('No se pudo eliminar', 'Intenta de nuevo.');
      }
      setBorrando(undefined);
    });
  };

  return {
    resumen,
    publicaciones,
    fotos:
      publicaciones.data &&
      uniqueFeedItems(publicaciones.data.pages).filter(
        ({ image_url, author }) => image_url && Number(author.person_id) === Number(miId),
      ),
    agregando,
    agregar,
    /** The post that is being deleted. */
    borrando,
    eliminar,
    leerDeNuevo: () => Promise.all([resumen.refetch(), miId && publicaciones.refetch()]),
  };
}
