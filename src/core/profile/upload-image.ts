import { api, UPLOAD } from '@/core/api/client';
import { mayBeDone } from '@/core/api/errors';
import { appendFile } from '@/core/device/file-part';
import type { PickedFile } from '@/core/device/files';
import { choosePictures } from '@/core/ui/choose-pictures';

const LARGEST = 10 * 1024 * 1024;

/** Holds the chosen picture, so that a retry doesn't ask for it again. */
export type ChosenImage = {
  image?: PickedFile;
  /** The body of the response, once the upload has succeeded. */
  response?: unknown;
};

/**
 * Lets the member choose a picture, cropped to `aspect`, and uploads it to `path`. Resolves to
 * false if access was denied or nothing was chosen. `look` fetches the current picture's URL: an
 * unconfirmed upload counts as done if that URL has changed. Its query doesn't count, since a signed
 * URL gets a new one with each response.
 */
export async function subirImagen(
  path: string,
  aspect: [ancho: number, alto: number] = [1, 1],
  look: () => Promise<string | null | undefined> = async () => undefined,
  chosen: ChosenImage = {},
): Promise<boolean> {
  const seen = () =>
    look().then(
      (url) => url && url.split('?')[0],
      () => undefined,
    );
  const before = seen();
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
  try {
    chosen.response = (await api.post(path, form, UPLOAD)).data;
  } catch (failure) {
    const [then, now] = mayBeDone(failure) ? [await before, await seen()] : [];
    if (then === undefined || now === undefined || then === now) throw failure;
  }
  return true;
}
