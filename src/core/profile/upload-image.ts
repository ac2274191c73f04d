import { api, UPLOAD } from '@/core/api/client';
import { appendFile } from '@/core/device/file-part';
import type { PickedFile } from '@/core/device/files';
import { choosePictures } from '@/core/ui/choose-pictures';

const LARGEST = 10 * 1024 * 1024;

/** Holds a picture that was chosen, so that another try goes on with it. */
export type ChosenImage = { image?: PickedFile };

/**
 * Lets the member choose a picture, cut to the given width and height, and uploads it to a path of
 * the server. False when there was nothing to upload: access refused, or nothing chosen.
 */
export async function subirImagen(
  path: string,
  aspect: [ancho: number, alto: number] = [1, 1],
  chosen: ChosenImage = {},
): Promise<boolean> {
  chosen.image ??= (await choosePictures({ crop: aspect, quality: 0.8 }))[0];
  const { image } = chosen;
  if (!image) return false;
  if (image.size && image.size > LARGEST) {
    throw new Error('Elige una imagen de menos de 10 MB.');
  }
  const type = image.type ?? 'image/jpeg';
  const name = image.name ?? (type === 'image/png' ? 'imagen.png' : 'imagen.jpg');
  const form = new FormData();
  await appendFile(form, 'image', { uri: image.uri, name, type });
  await api.post(path, form, UPLOAD);
  return true;
}
