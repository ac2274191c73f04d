/*
 * Shows an order's photos as a grid of thumbnails, opens a tapped one in a viewer, and adds new
 * ones from the device. The query yields each photo's URL with the headers to fetch it, and both
 * the thumbnails and the viewer use them. Picking and uploading run together as one job, during
 * which a spinner replaces the add button.
 */
import { useState } from 'react';
import { ActivityIndicator, Pressable, View } from 'react-native';

import { obstacleOf } from '@/core/api/errors';
import { AuthorisedImage } from '@/core/device/authorised-image';
import { showAlert } from '@/core/device/dialogs';
import type { PickedFile } from '@/core/device/files';
import { pickPictures } from '@/core/device/pictures';
import { useQuery } from '@/core/query/use-query';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { PhotoViewer } from '@/core/ui/photo-viewer';
import { RetryText } from '@/core/ui/retry-text';
import { useJobs } from '@/core/ui/use-jobs';

import { DocumentCard } from './document-card';
import { orderPhotosQuery, uploadOrderPhotos } from './order-photos-api';

const MOST_AT_ONCE = 10;
/**
 * The first sentence holds because the upload stops at the first failure and leaves what is
 * already stored. The hint about formats and size appears when `obstacleOf` has no explanation of
 * its own.
 */
const whyNotAll = (failure: unknown) =>
  `Las fotos ya subidas se conservaron. ${obstacleOf(failure) ?? 'Reintenta con imágenes JPG, PNG o WebP de hasta 10 MB.'}`;

/** An order's photos, which show the work in progress and the finished result. */
export function FotosOrden({ id }: { id: number }) {
  const { C, st } = useThemeStyles(styles);
  const photos = useQuery(orderPhotosQuery(id));
  // Keeps the id and not the photo, so the viewer gets its URL and headers from the current data,
  // and closes if a refetch no longer has that photo.
  const [openId, setOpenId] = useState<number>();
  const open = photos.data?.find((photo) => photo.id === openId);
  const { busy: adding, run } = useJobs(`photos of own order ${id}`, `Fotos de la orden #${id}`);

  const add = () => {
    // Lives outside `act`, so that repeated calls of the same `act` share it, while a new tap on
    // the button starts afresh. `uploadOrderPhotos` removes stored photos from this very array: if
    // 2 of 5 were stored before a failure, calling `act` again sends the other 3 without opening
    // the picker.
    let left: PickedFile[] | undefined;
    const act = async () => {
      const chosen = left ?? (await pickPictures({ limit: MOST_AT_ONCE, quality: 0.8 }));
      if (chosen === 'denied') {
        // A refusal ends the job without an error. `left` stays unset, so a further call would ask
        // for pictures again.
        showAlert('Acceso a fotos', 'Permite el acceso a tus fotos para agregarlas a la orden.');
      } else {
        // Has to be set before the upload starts, or the selection would be lost when that fails.
        left = chosen;
        await uploadOrderPhotos(id, left);
      }
    };
    void run('add', act, 'No se pudieron subir todas las fotos', { whyNot: whyNotAll });
  };

  return (
    <DocumentCard
      label="Fotos de la orden"
      action={
        adding ? (
          <ActivityIndicator color={C.accent} style={st.adding} />
        ) : (
          <Button kind="quiet" title="+ Agregar fotos" onPress={add} />
        )
      }
    >
      {photos.isError && (
        <RetryText
          text="No se pudieron cargar. Toca para reintentar."
          onRetry={() => photos.refetch()}
        />
      )}
      {!photos.data ? (
        photos.isPending && <ActivityIndicator color={C.accent} />
      ) : photos.data.length === 0 ? (
        <AppText kind="muted">Agrega fotos del trabajo y del resultado.</AppText>
      ) : (
        <View style={st.grid}>
          {photos.data.map((photo) => (
            <Pressable
              key={photo.id}
              role="button"
              aria-label="Ver foto de la orden"
              style={({ pressed }) => [st.thumbnail, pressed && st.pressed]}
              onPress={() => setOpenId(photo.id)}
            >
              <AuthorisedImage uri={photo.uri} headers={photo.headers} style={st.picture} />
            </Pressable>
          ))}
        </View>
      )}
      {open && (
        <PhotoViewer
          url={open.uri}
          headers={open.headers}
          close="Cerrar"
          onClose={() => setOpenId(undefined)}
        />
      )}
    </DocumentCard>
  );
}

/**
 * Three thumbnails fit in a row: 3 × 31% is 93%, and the remaining 7% must hold two gaps of 8,
 * which it does from a grid width of about 229.
 */
const styles = (C: Tema) =>
  ({
    adding: { height: 44, width: 44 },
    grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
    thumbnail: {
      width: '31%',
      aspectRatio: 1,
      overflow: 'hidden',
      borderRadius: 10,
      backgroundColor: C.border,
    },
    pressed: { opacity: 0.7 },
    picture: { flex: 1 },
  }) as const;
