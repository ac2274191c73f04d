import { showAlert } from '@/core/device/dialogs';
import type { PickedFile } from '@/core/device/files';
import { pickPictures } from '@/core/device/pictures';

/**
 * Lets the member choose pictures. Shows an alert if the app has no access to the photo library.
 * Empty if none was chosen.
 */
export async function choosePictures(
  options: Parameters<typeof pickPictures>[0],
): Promise<PickedFile[]> {
  const chosen = await pickPictures(options);
  if (chosen !== 'denied') return chosen;
  showAlert('Acceso a fotos', 'Permite el acceso a tus fotos para elegir una imagen.');
  return [];
}
