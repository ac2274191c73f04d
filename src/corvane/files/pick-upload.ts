import { pickDocuments } from '@/core/device/documents';
import type { FilePart, PickedFile } from '@/core/device/files';
import { pickPictures, takePicture } from '@/core/device/pictures';

export type UploadSource = 'photos' | 'camera' | 'document';

const REFUSED = {
  photos: 'Photo library access is required.',
  camera: 'Camera access is required.',
};

/** One file from a source. Nothing when none was chosen; fails in words for the person. */
export async function pickUpload(source: UploadSource): Promise<FilePart | null> {
  const now = Date.now();
  if (source === 'document') {
    const [document] = await opened(pickDocuments());
    return named(document, `upload_${now}`, 'application/octet-stream');
  }
  const picked = await opened<PickedFile | PickedFile[] | null | 'denied'>(
    source === 'photos' ? pickPictures() : takePicture(),
  );
  if (picked === 'denied') throw new Error(REFUSED[source]);
  const name = source === 'photos' ? `upload_${now}.jpg` : `photo_${now}.jpg`;
  return named([picked].flat()[0], name, 'image/jpeg');
}

const opened = <Picked>(picker: Promise<Picked>) =>
  picker.catch(() => {
    throw new Error('Could not open the selected source.');
  });

const named = (file: PickedFile | null | undefined, name: string, type: string) =>
  file ? { uri: file.uri, name: file.name ?? name, type: file.type ?? type } : null;
