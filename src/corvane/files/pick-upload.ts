/*
 * Gets one file from the photo library, the camera or the documents, and turns the pickers'
 * different outcomes into a file, null or an error.
 */
import type { FilePart } from '@/core/device/files';
import { pickPictures } from '@/core/device/pictures';

import { part, pickFiles, takePhoto } from './pick-files';

export type UploadSource = 'photos' | 'camera' | 'document';

const PICKERS: Record<UploadSource, () => Promise<FilePart | null | undefined | 'denied'>> = {
  photos: pickPhoto,
  camera: takePhoto,
  // Only the first file counts; an empty choice gives undefined, which `pickUpload` turns into
  // null.
  document: async () => (await pickFiles())[0],
};

const REFUSED = {
  photos: 'Photo library access is required.',
  camera: 'Camera access is required.',
  document: '',
};

/** One file from a source. Nothing when none was chosen; fails in words for the person. */
export async function pickUpload(source: UploadSource): Promise<FilePart | null> {
  // This catch covers the picker alone, so the message about denied access, thrown after it, is
  // not replaced.
  const picked = await PICKERS[source]().catch(() => {
    throw new Error('Could not open the selected source.');
  });
  if (picked === 'denied') throw new Error(REFUSED[source]);
  return picked ?? null;
}

async function pickPhoto(): Promise<FilePart | null | 'denied'> {
  const picked = await pickPictures();
  if (picked === 'denied') return picked;
  return picked[0] ? part(picked[0], `upload_${Date.now()}.jpg`, 'image/jpeg') : null;
}
