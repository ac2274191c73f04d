import { showAlert } from '@/core/device/dialogs';
import type { PickedFile } from '@/core/device/files';
import { pickPictures } from '@/core/device/pictures';

/** Lets the member choose pictures, and says so where the app may not see them. Empty when none was chosen. */
export async function choosePictures(
  options: Parameters<typeof pickPictures>[0],
): Promise<PickedFile[]> {
  const chosen = await pickPictures(options);
  if (chosen !== 'denied') return chosen;
  showAlert('Acceso a fotos', 'Permite el acceso a tus fotos para elegir una imagen.');
  return [];
}
