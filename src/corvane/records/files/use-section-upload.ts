import { api, UPLOAD } from '@/core/api/client';
import { appendFile } from '@/core/device/file-part';
import type { FilePart } from '@/core/device/files';
import { inThisSpace } from '@/core/spaces/active-workstation';
import { createOnce } from '@/corvane/kit/data/create-once';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { capitalised } from '@/corvane/kit/format/words';

import type { FileEntry } from './file-records';
import { pickUpload, pickUploads, type UploadSource } from './pick-upload';
import { shownName } from './section-kinds';
import { useBanner } from './use-banner';
import { useLostPhoto } from './use-lost-photo';

export type UploadTarget = {
  /** Whose files they are, such as `order 12`. */
  owner: string;
  /** Where they go, below the API's root. */
  endpoint: string;
  /** What goes with them, such as the owner's id. */
  fields: Record<string, string | number>;
  /** Reads the owner's files, among which they are looked for when an answer gets lost. */
  readFiles: () => Promise<FileEntry[]>;
  /** Takes one file at a time. */
  single?: boolean;
};

/** Lets a person choose files and adds them to a record, all in one request. */
export function useSectionUpload(target?: UploadTarget) {
  const place = `files of ${target?.owner}`;
  const { jobs, busy, forget, run } = useJobs<FilePart[]>(place, capitalised(place));
  const { banner, setBanner } = useBanner({ errorsStay: true });

  const send = async (to: UploadTarget, files: FilePart[]) => {
    const { endpoint, fields, single } = to;
    const form = new FormData();
    const post = inThisSpace(() => api.post(endpoint, form, UPLOAD));
    for (const file of files) await appendFile(form, single ? 'file' : 'file[]', file);
    for (const [name, value] of Object.entries(fields)) form.append(name, String(value));
    await post();
    return {};
  };

  const upload = (to: UploadTarget, files: FilePart[]) => {
    const act = () =>
      createOnce<FileEntry>({
        kind: place,
        // They come together, or not at all.
        sent: { name: files[0]!.name },
        make: () => send(to, files),
        list: async () =>
          (await to.readFiles()).map((file) => ({ ...file, name: shownName(file, 0) })),
        inWords: (file) => [file.name],
      });
    return run(`upload ${files[0]!.uri}`, act, 'Upload failed', {
      content: files,
      about: [...files.map(({ name }) => name), capitalised(place)].join('\n'),
      whyNot: 'Upload failed. Please try again.',
      inline: true,
    });
  };

  const add = async (files: FilePart[]) => {
    const isDone = target && files.length > 0 && (await upload(target, files));
    if (isDone) setBanner({ kind: 'ok', text: 'File uploaded.' });
  };
  useLostPhoto(place, add);

  const handlePick = async (source: UploadSource) => {
    setBanner(null);
    try {
      await add(await (target?.single ? pickUpload : pickUploads)(source));
    } catch (failure) {
      setBanner({ kind: 'err', text: (failure as Error).message });
    }
  };
  return { uploads: jobs, uploading: busy, forget, banner, handlePick };
}
