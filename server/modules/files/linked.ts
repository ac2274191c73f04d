import type { FileEntry } from '@/corvane/records/files/file-records';

import { currentFiles, fileRecord, keepFile } from './records';
import type { StoredFile } from './samples';
import { checkFields, isBlank } from '../../answers';
import type { Api, Ctx } from '../../types';

/** A file with its URL, for screens that list the files of a record. */
const withAddress = async (c: Ctx, file: StoredFile) => ({
  ...(await fileRecord(c.get('world'), file)),
  url: `${new URL(c.req.url).origin}/storage/assets/files/uploads/${file.name_strong}`,
});

/**
 * The files that were added to a record, newest first, from all of the firm's spaces
 * (workstations).
 */
export function filesOf(c: Ctx, type?: string, id?: number): Promise<FileEntry[]> {
  const own = c
    .get('world')
    .files.files.filter(({ linkedTo }) => linkedTo?.type === type && linkedTo?.id === id);
  return Promise.all(currentFiles(c, own).map((file) => withAddress(c, file)));
}

/** Stores uploaded files and links them to a record. */
export async function keepFilesOf(c: Ctx, type: string, id: number): Promise<FileEntry[]> {
  const body = c.get('body') ?? {};
  const kept = [];
  for (const file of [body.file ?? body['file[]']].flat()) {
    kept.push(await keepFile(c, file, { linkedTo: { type, id } }));
  }
  return Promise.all(kept.map((file) => withAddress(c, file)));
}

/** The files of one record, such as a customer or an order. */
export function linkedFilePaths(api: Api) {
  api.get('/admin/files-manager/by-entity', async (c) => {
    const { linkable_type, linkable_id } = c.req.query();
    return c.json({ data: await filesOf(c, linkable_type, Number(linkable_id)) });
  });

  api.post('/admin/files-manager/upload-linked', async (c) => {
    const { linkable_type: type, linkable_id } = c.get('body') ?? {};
    checkFields({
      linkable_type: isBlank(type) && 'The linkable type field is required.',
      linkable_id: !Number(linkable_id) && 'The linkable id field is required.',
    });
    return c.json({ data: await keepFilesOf(c, type, Number(linkable_id)) }, 201);
  });
}
