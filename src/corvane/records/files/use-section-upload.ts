import { api, UPLOAD } from '@/core/api/client';
import type { Made } from '@/core/api/make-once';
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
  /** The record that the files belong to, such as `order 12`. */
  owner: string;
  /** The upload endpoint, relative to the API root. */
  endpoint: string;
  /** Form fields sent with the files, such as the record's id. */
  fields: Record<string, string | number>;
  /** Fetches the record's files, to look for the upload after a lost response. */
  readFiles: () => Promise<FileEntry[]>;
  /** Whether the endpoint accepts only one file per request. */
  single?: boolean;
};

type Upload = Made & { names: string[] };

/** Looks for an upload among the record's files (`listed`). All of its files must be there. */
function findUpload(names: string[], listed: FileEntry[]): Upload[] {
  const left = [...listed].sort((one, other) => Number(other.id) - Number(one.id));
  const found = names.flatMap((name) => {
    const index = left.findIndex((file) => shownName(file, 0) === name);
    return index < 0 ? [] : left.splice(index, 1);
  });
  if (found.length < names.length) return [];
  return [{ id: found[0]!.id, created_at: found[0]!.created_at, names }];
}

/**
 * Lets the user choose files and adds them to a record, all in one request. `shown` are the files already
 * on screen: none of them is mistaken for a new upload of the same name.
 */
export function useSectionUpload(target: UploadTarget | undefined, shown: FileEntry[]) {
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
  };

  const upload = (to: UploadTarget, files: FilePart[]) => {
    const names = files.map(({ name }) => name);
    const isNew = (file: FileEntry) => !shown.some(({ id }) => id === file.id);
    const act = () =>
      createOnce<Upload>({
        kind: place,
        sent: { names },
        make: async () => {
          await send(to, files);
          return { names };
        },
        list: async () => findUpload(names, (await to.readFiles()).filter(isNew)),
        inWords: (found) => found.names,
      });
    return run(`upload ${files[0]!.uri}`, act, 'Upload failed', {
      content: files,
      about: [...names, capitalised(place)].join('\n'),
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
