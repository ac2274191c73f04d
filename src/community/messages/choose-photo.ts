import { showAlert } from '@/core/device/dialogs';
import type { PickedFile } from '@/core/device/files';
import { pickPictures } from '@/core/device/pictures';

const LARGEST_SIZE = 10 * 1024 * 1024;
const FORMATS = ['image/jpeg', 'image/png', 'image/webp'];

/** The title and text of the alert for a picture that can't be sent; null if it can be sent. */
export function refusalOf({ size, type }: PickedFile): [string, string] | null {
  if ((size ?? 0) > LARGEST_SIZE) {
    return ['Foto demasiado grande', 'Elige una foto de menos de 10 MB.'];
  }
  if (type && !FORMATS.includes(type)) {
    return ['Formato no compatible', 'Elige una foto JPG, PNG o WebP.'];
  }
  return null;
}

/** Lets a member choose a picture for a message. Null when there is none to send. */
export async function elegirFoto(): Promise<PickedFile | null> {
  const picked = await pickPictures().catch(() => 'denied' as const);
  if (picked === 'denied') {
    showAlert('No se pudo abrir la galería', 'Revisa el permiso de fotos e inténtalo nuevamente.');
    return null;
  }
  const [photo] = picked;
  const refusal = photo && refusalOf(photo);
  if (refusal) showAlert(...refusal);
  return photo && !refusal ? photo : null;
}
