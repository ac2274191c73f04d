import type { FilePart } from '@/core/device/files';
import { pickPictures } from '@/core/device/pictures';

import { part, pickFiles, pickMedia, takePhoto } from './pick-files';

export type UploadSource = 'photos' | 'camera' | 'document';

type Picked = FilePart[] | 'denied';

/**
 * Picks one file from a source. Empty if none was chosen. Throws errors that can be shown to the
 * user.
 */
export const pickUpload = (source: UploadSource): Promise<FilePart[]> =>
  pickFrom(source, pickPhoto, 'required.');

/** Like `pickUpload`, but the user can choose several photos and videos at once. */
export const pickUploads = (source: UploadSource): Promise<FilePart[]> =>
  pickFrom(source, pickMedia, 'required to upload.');

async function pickFrom(source: UploadSource, pickPhotos: () => Promise<Picked>, refused: string) {
  const pickers = { photos: pickPhotos, camera: takePhoto, document: pickFiles };
  const picked = await pickers[source]().catch(() => {
    throw new Error('Could not open the selected source.');
  });
  if (picked !== 'denied') return picked;
  throw new Error(`${source === 'camera' ? 'Camera' : 'Photo library'} access is ${refused}`);
}

async function pickPhoto(): Promise<Picked> {
  const picked = await pickPictures();
  if (picked === 'denied') return picked;
  return picked.map((photo) => part(photo, `upload_${Date.now()}.jpg`, 'image/jpeg'));
}
