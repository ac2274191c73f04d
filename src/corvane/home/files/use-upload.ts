/*
 * Uploads chosen files to a folder as jobs and reports each success through `tell`. Files picked
 * by the person and those from `useLostPhoto` go through the same `add`.
 */
import type { FilePart } from '@/core/device/files';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { pickUpload, type UploadSource } from '@/corvane/records/files/pick-upload';
import type { Banner } from '@/corvane/records/files/use-banner';
import { useLostPhoto } from '@/corvane/records/files/use-lost-photo';

import { fileActions, type ItemId } from './file-actions';

/** Lets a person choose a file and puts it into the folder that is shown. `tell` says how it went. */
export function useUpload(folder: ItemId | null, tell: (banner: Banner) => void) {
  const place = `uploads to folder ${folder}`;
  const { jobs, busy, forget, run } = useJobs<FilePart[]>(place, 'Files');

  const add = async (files: FilePart[]) => {
    // The files are sent one after another, since each run is awaited. One that isn't done gets no
    // success banner, and the loop goes on to the next.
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
  useLostPhoto(place, add);

  const upload = (source: UploadSource) =>
    pickUpload(source).then(add, (failure: Error) => tell({ kind: 'err', text: failure.message }));
  return { uploads: jobs, uploading: busy, upload, forget };
}
