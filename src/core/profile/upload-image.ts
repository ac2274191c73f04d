import { api } from '@/core/api/client';
import { showAlert } from '@/core/device/dialogs';
import { appendFile } from '@/core/device/file-part';
import { pickPictures } from '@/core/device/pictures';

const MAXIMO_BYTES = 10 * 1024 * 1024;

/**
 * Lets the member choose a picture, cut to the given width and height, and uploads it to a path of
 * the server. False when there was nothing to upload: access refused, or nothing chosen.
 */
export async function subirImagen(
  ruta: string,
  proporcion: [ancho: number, alto: number] = [1, 1],
): Promise<boolean> {
  const elegidas = await pickPictures({ crop: proporcion, quality: 0.8 });
  if (elegidas === 'denied') {
    showAlert('Acceso a fotos', 'Permite el acceso a tus fotos para elegir una imagen.');
    return false;
  }
  const imagen = elegidas[0];
  if (!imagen) return false;
  if (imagen.size && imagen.size > MAXIMO_BYTES) {
    throw new Error('Elige una imagen de menos de 10 MB.');
  }
  const type = imagen.type ?? 'image/jpeg';
  const name = imagen.name ?? (type === 'image/png' ? 'imagen.png' : 'imagen.jpg');
  const form = new FormData();
  await appendFile(form, 'image', { uri: imagen.uri, name, type });
  await api.post(ruta, form);
  return true;
}
