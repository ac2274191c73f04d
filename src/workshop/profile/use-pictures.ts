/*
 * Uploads a new logo or cover, then brings the cached business up to date. Each change goes
 * through `useOneAtATime`, and a failure while uploading or refreshing ends in the same alert.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { usePreferencias } from '@/core/preferences/use-preferences';
import { subirImagen } from '@/core/profile/upload-image';
import { useAuth } from '@/core/session/auth-provider';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { businessQuery, refreshNameAndLogo } from '@/workshop/business/business';

type Picture = 'logo' | 'portada';
/**
 * Width to height: the logo is square, the cover three times as wide as high.
 */
const SHAPES: Record<Picture, [width: number, height: number]> = { logo: [1, 1], portada: [3, 1] };

/** Changes the pictures of the business, one at a time. */
export function usePictures() {
  const { user } = useAuth();
  const cache = useQueryClient();
  const { t } = usePreferencias();
  const { busy, run } = useOneAtATime();
  const [picture, setPicture] = useState<Picture>();

  const change = (which: Picture) =>
    run(async () => {
      setPicture(which);
      try {
        const uploaded = await subirImagen(`/taller/negocio/${which}`, SHAPES[which]);
        // Without an uploaded picture nothing has changed, so the cache is left alone and no alert
        // appears.
        if (!uploaded) return;
        await cache.invalidateQueries({ queryKey: businessQuery(user?.id).queryKey });
        await refreshNameAndLogo(cache);
      } catch {
        showAlert(
          t('No se pudo guardar la imagen', 'Could not save image'),
          t(
            'Intenta de nuevo con una imagen JPG o PNG de menos de 10 MB.',
            'Try again with a JPG or PNG image under 10 MB.',
          ),
        );
      }
    });

  // `picture` keeps its last value after a change ends, so it only counts while busy.
  return { uploading: busy ? picture : undefined, change: (which: Picture) => void change(which) };
}
