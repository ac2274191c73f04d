import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { pickUpload, type UploadSource } from '@/corvane/records/files/pick-upload';

import type { ItemId } from './trash';
import type { FileChanges } from './use-file-changes';

/** Lets a person choose a file and puts it into the folder that is shown. */
export function useUpload(changes: FileChanges, folder: ItemId | null) {
  const { busy: uploading, run } = useOneAtATime();

  const upload = async (source: UploadSource) => {
    const [file] = await pickUpload(source).catch((failure: Error) => {
      changes.tellFailure(failure.message);
      return [];
    });
    if (file) await run(() => changes.upload(file, folder));
  };
  return { uploading, upload };
}
