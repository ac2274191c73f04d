import { showAlert } from '@/core/device/dialogs';
import type { PickedFile } from '@/core/device/files';
import { pickPictures } from '@/core/device/pictures';

const MAYOR_TAMANO = 10 * 1024 * 1024;
const FORMATOS = ['image/jpeg', 'image/png', 'image/webp'];

/** Why a picture can't be sent, as title and message; null when it can. */
export function rechazoDe({ size, type }: PickedFile): [string, string] | null {
  if ((size ?? 0) > MAYOR_TAMANO) {
    return ['Foto demasiado grande', 'Elige una foto de menos de 10 MB.'];
  }
  if (type && !FORMATOS.includes(type)) {
    return ['Formato no compatible', 'Elige una foto JPG, PNG o WebP.'];
  }
  return null;
}

/** Lets a member choose a picture for a message. Null when there is none to send. */
export async function elegirFoto(): Promise<PickedFile | null> {
  const elegidas = await pickPictures().catch(() => 'denied' as const);
  if (elegidas === 'denied') {
    showAlert('No se pudo abrir la galería', 'Revisa el permiso de fotos e inténtalo nuevamente.');
    return null;
  }
  const [foto] = elegidas;
  const rechazo = foto && rechazoDe(foto);
  if (rechazo) showAlert(...rechazo);
  return foto && !rechazo ? foto : null;
}
