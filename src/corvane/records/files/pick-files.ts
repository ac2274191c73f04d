import { pickDocuments } from '@/core/device/documents';
import type { FilePart, PickedFile } from '@/core/device/files';
import { pickPictures, takePicture } from '@/core/device/pictures';

/** Lets the user choose up to `limit` photos and videos. Empty if none was chosen. */
export async function pickMedia({ videos = true, limit = Infinity } = {}): Promise<
  FilePart[] | 'denied'
> {
  const picked = await pickPictures({ limit, videos });
  if (picked === 'denied') return picked;
  const now = Date.now();
  return picked.map((file, i) =>
    isVideo(file)
      ? part(file, `upload_${now}_${i}.mp4`, 'video/mp4')
      : part(file, `upload_${now}_${i}.jpg`, 'image/jpeg'),
  );
}

/** Lets the user take a photo with the camera. Empty if none was taken. */
export async function takePhoto(): Promise<FilePart[] | 'denied'> {
  const photo = await takePicture();
  if (photo === 'denied') return photo;
  return photo ? [photoPart(photo)] : [];
}

export const photoPart = (photo: PickedFile): FilePart =>
  part(photo, `photo_${Date.now()}.jpg`, 'image/jpeg');

/** Lets the user choose a file of any type, or several with `multiple`. Empty if none was chosen. */
export async function pickFiles({ multiple = false } = {}): Promise<FilePart[]> {
  const picked = await pickDocuments({ multiple });
  return picked.map((file) => part(file, `upload_${Date.now()}`, 'application/octet-stream'));
}

export const isVideo = ({ type }: { type: string | null }): boolean =>
  type?.startsWith('video/') ?? false;

/** Prepares a chosen file for an upload. `otherName` and `otherType` replace a missing name and type. */
export const part = (
  { uri, name, type }: PickedFile,
  otherName: string,
  otherType: string,
): FilePart => ({
  uri,
  name: name ?? otherName,
  type: type ?? otherType,
});
