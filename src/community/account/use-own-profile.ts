import { useQueryClient } from '@tanstack/react-query';

import { refreshAfterProfile } from '@/community/refresh';
import { isRecord } from '@/core/api/answers';
import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { whereAmI } from '@/core/device/location';
import { perfil } from '@/core/profile/own-profile';
import { subirImagen } from '@/core/profile/upload-image';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { useDraft } from '@/core/session/use-draft';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { ownProfileQuery } from './queries';

type Texts = { city: string; country: string; specialty: string };
type Changes = { texts?: Partial<Texts>; place?: { lat: number; lng: number } };
const UNCHANGED: Changes = {};

type Picture = 'photo' | 'cover';
const SHAPES: Record<Picture, [width: number, height: number]> = { photo: [1, 1], cover: [3, 1] };

/**
 * The member's own profile with the changes that are still on the phone. What was typed or located
 * stays until it is saved, also while the editor is closed or newer data comes in.
 */
export function useOwnProfile() {
  const cache = useQueryClient();
  const { user } = useAuth();
  const profile = ownProfileQuery(user);
  const query = useQuery(profile);
  const { busy, run } = useOneAtATime();
  const changes = useDraft('own profile', UNCHANGED);
  const { place } = changes.draft;

  const { city, country, specialty } = query.data ?? {};
  const texts: Texts = {
    city: city ?? '',
    country: country ?? '',
    specialty: specialty ?? '',
    ...changes.draft.texts,
  };

  const refresh = () => refreshAfterProfile(cache, user?.id);

  const uploadPicture = (which: Picture) =>
    run(async () => {
      try {
        const uploaded = await subirImagen(`/directory/me/${which}`, SHAPES[which]);
        if (uploaded) await refresh();
      } catch {
        showAlert('No se pudo subir la foto', 'Prueba con una imagen JPG o PNG de menos de 10 MB.');
      }
    });

  const locate = async () => {
    const sure = await askToConfirm({
      title: 'Ubicación del directorio',
      message:
        'Tu ubicación actual será visible para otros miembros. Úsala cuando estés en el lugar que quieras mostrar.',
      action: 'Usar ubicación',
      cancel: 'Cancelar',
    });
    if (!sure) return;
    await run(async () => {
      try {
        const here = await whereAmI();
        if (here === 'denied') {
          showAlert(
            'Ubicación',
            'Permite el acceso a tu ubicación o completa la ciudad manualmente.',
          );
        } else {
          const found = { lat: here.latitude, lng: here.longitude };
          changes.setDraft((now) => ({ ...now, place: found }));
        }
      } catch {
        showAlert('Ubicación no disponible', 'Vuelve a intentarlo.');
      }
    });
  };

  const save = (onSaved: () => void) =>
    run(async () => {
      const failure = await changes.send(async () => {
        const saved = await perfil.guardar({ ...texts, ...place });
        await cache.cancelQueries({ queryKey: profile.queryKey });
        // An answer without the profile is no reason to forget the one that shows.
        if (isRecord(saved)) cache.setQueryData(profile.queryKey, saved);
        await refresh();
      });
      if (!failure) return onSaved();
      showAlert('No se pudo guardar', 'Tus cambios siguen aquí. Inténtalo de nuevo.');
    });

  return {
    query,
    texts,
    write: (change: Partial<Texts>) =>
      changes.setDraft((now) => ({ ...now, texts: { ...now.texts, ...change } })),
    place,
    changed: changes.draft !== UNCHANGED,
    busy,
    saving: changes.sending,
    uploadPicture,
    locate,
    save,
  };
}
