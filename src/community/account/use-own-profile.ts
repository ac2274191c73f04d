/*
 * Combines the loaded profile, its form, the picture uploads and the location lookup for the
 * profile screen. The loaded data becomes `shown`, which gives the form its start values and the
 * record its coordinates to compare with. A picture is uploaded at once and bypasses the form,
 * whereas a location only fills the form's `place` and waits for `save`.
 */
import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { whereAmI } from '@/core/device/location';
import { perfil } from '@/core/profile/own-profile';
import { subirImagen, type ChosenImage } from '@/core/profile/upload-image';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { useForm } from '@/core/ui/use-form';
import { useJobs } from '@/core/ui/use-jobs';

import { fieldsOf, profileRecord, showProfile } from './profile-form';
import { ownProfileQuery } from './queries';

type Picture = 'photo' | 'cover';
/**
 * The cover's 3 to 1 must stay equal to the `aspectRatio` of the cover box in the profile header.
 */
const SHAPES: Record<Picture, [width: number, height: number]> = { photo: [1, 1], cover: [3, 1] };

/**
 * The user's own profile and the form that edits it. Unsaved edits are kept while the editor is
 * closed and when newer data arrives.
 */
export function useOwnProfile(closeEditor: () => void) {
  const { user } = useAuth();
  const query = useQuery(ownProfileQuery(user));
  const { busy, run } = useJobs('own profile', 'Tu perfil');
  // `fieldsOf` builds new objects, and `isMoved` compares `place` by identity. It therefore relies
  // on the form handing back the `start` object itself for an unedited location; a copy would
  // count as unsaved.
  const shown = fieldsOf(query.data);
  const form = useForm({
    place: 'own profile',
    title: 'Editar perfil',
    start: shown,
    record: profileRecord(user, shown),
    onClose: closeEditor,
  });

  const uploadPicture = (which: Picture) => {
    // Created outside `upload`, so if the job runs `upload` again, `subirImagen` gets the same
    // object.
    const chosen: ChosenImage = {};
    // Asks the server and not the query cache. The profile holds the `photo` picture under the
    // name `avatar`.
    const look = async () => (await perfil.ver())[which === 'photo' ? 'avatar' : 'cover'];
    const upload = async () => {
      if (await subirImagen(`/directory/me/${which}`, SHAPES[which], look, chosen)) showProfile();
    };
    return run(which, upload, 'No se pudo subir la foto', {
      whyNot: 'Prueba con una imagen JPG o PNG de menos de 10 MB.',
    });
  };

  // Declining the question leaves the form as it was. A denied permission has its own alert here,
  // while an error thrown by the lookup is left to `run`.
  const locate = async () => {
    const sure = await askToConfirm({
      title: 'Ubicación del directorio',
      message:
        'Tu ubicación actual será visible para otros miembros. Úsala cuando estés en el lugar que quieras mostrar.',
      action: 'Usar ubicación',
      cancel: 'Cancelar',
    });
    if (!sure) return;
    const here = await whereAmI();
    if (here !== 'denied') return form.set('place', { lat: here.latitude, lng: here.longitude });
    showAlert('Ubicación', 'Permite el acceso a tu ubicación o completa la ciudad manualmente.');
  };

  return {
    query,
    form,
    /** Whether the form has an unsaved location. */
    isMoved: form.fields.place !== shown.place,
    busy: busy || form.saving,
    uploadPicture,
    locate: () =>
      run('locate', locate, 'Ubicación no disponible', { whyNot: 'Vuelve a intentarlo.' }),
    save: () => form.save(undefined, () => 'Tus cambios siguen aquí. Inténtalo de nuevo.'),
  };
}
