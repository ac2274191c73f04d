import { api, UPLOAD } from '@/core/api/client';
import { apiError } from '@/core/api/errors';
import { appendFile } from '@/core/device/file-part';
import type { FilePart } from '@/core/device/files';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { failureWords } from '@/corvane/kit/data/failure-words';

import { pickUploads, type UploadSource } from './pick-upload';
import { useBanner } from './use-banner';

export type UploadTarget = {
  /** Where the files of this record go, below the API's root. */
  uploadEndpoint: string;
  /** What goes with them, such as whose they are. */
  uploadFields?: Record<string, string | number>;
};

/** Lets a person choose files and adds them to a record, all in one request. */
export function useSectionUpload({ uploadEndpoint, uploadFields }: UploadTarget) {
  const { busy: uploading, run } = useOneAtATime();
  const { banner, setBanner } = useBanner({ errorsStay: true });

  const upload = async (files: FilePart[]) => {
    setBanner(null);
    try {
      const form = new FormData();
      for (const file of files) await appendFile(form, 'file[]', file);
      for (const [name, value] of Object.entries(uploadFields ?? {})) {
        form.append(name, String(value));
      }
      await api.post(uploadEndpoint, form, UPLOAD);
    } catch (failure) {
      const text = apiError(failure, 'Upload failed. Please try again.');
      setBanner({ kind: 'err', text: failureWords(failure, text) });
      return;
    }
    setBanner({ kind: 'ok', text: 'File uploaded.' });
  };

  const handlePick = async (source: UploadSource) => {
    try {
      const files = await pickUploads(source);
      if (files.length > 0) await run(() => upload(files));
    } catch (failure) {
      setBanner({ kind: 'err', text: (failure as Error).message });
    }
  };
  return { uploading, banner, handlePick };
}
