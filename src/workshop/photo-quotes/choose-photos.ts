import { showAlert } from '@/core/device/dialogs';
import type { PickedFile } from '@/core/device/files';
import { choosePictures } from '@/core/ui/choose-pictures';

/** The most photos in a whole quote. */
const MOST_PHOTOS = 6;
const LARGEST = 2_048_000;
const LONGEST_SIDE = 8_000;

/**
 * Lets the user choose photos for a quote that already has `present` photos. Resolves to an empty
 * list if none can be added.
 */
export async function choosePhotos(present: number): Promise<PickedFile[]> {
  if (present >= MOST_PHOTOS) {
    showAlert('Hasta 6 fotos por cotización', 'Quita alguna foto para agregar otra.');
    return [];
  }
  try {
    const chosen = await choosePictures({ limit: MOST_PHOTOS - present, quality: 0.45 });
    if (!chosen.some(isTooLarge)) return chosen;
    showAlert('Foto demasiado grande', 'Usa fotos de hasta 2 MB y 8000 píxeles por lado.');
  } catch {
    showAlert('No se pudo abrir la galería', 'Inténtalo de nuevo.');
  }
  return [];
}

const isTooLarge = ({ size, width = 0, height = 0 }: PickedFile) =>
  (size ?? 0) > LARGEST || Math.max(width, height) > LONGEST_SIDE;
