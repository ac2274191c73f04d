import type { FilePart } from '@/core/device/files';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { pickUpload, type UploadSource } from '@/corvane/records/files/pick-upload';
import type { Banner } from '@/corvane/records/files/use-banner';

import { fileActions, type ItemId } from './file-actions';

/** Lets a person choose a file and puts it into the folder that is shown. `tell` says how it went. */
export function useUpload(folder: ItemId | null, tell: (banner: Banner) => void) {
  const { jobs, busy, forget, run } = useJobs<FilePart[]>(`uploads to folder ${folder}`, 'Files');

  const upload = async (source: UploadSource) => {
    const files = await pickUpload(source).catch((failure: Error) => {
      tell({ kind: 'err', text: failure.message });
      return [];
    });
    for (const file of files) {
      const send = ({ space }: { space: number | null }) => fileActions.upload(file, folder, space);
      const isDone = await run(`upload ${file.uri}`, send, 'Upload failed', {
        content: [file],
        about: file.name,
        whyNot: 'Upload failed. Please try again.',
        inline: true,
      });
      if (isDone) tell({ kind: 'ok', text: 'File uploaded.' });
    }
  };
  return { uploads: jobs, uploading: busy, upload, forget };
}
