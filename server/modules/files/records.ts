import type { FileEntry, FileFolder } from '@/corvane/records/files/file-records';

import type { StoredFile, StoredFolder } from './samples';
import { found, nextId, refuse, rowById } from '../../answers';
import { serverTime } from '../../clock';
import { bytesOf, contentSent } from '../../file-content';
import { spaceOf } from '../../firm-records';
import type { Ctx, World } from '../../types';

const LARGEST = 100 * 1024 * 1024;

export const inSpace = <Row extends { workstation_id: number }>(c: Ctx, rows: Row[]) =>
  rows.filter(({ workstation_id }) => workstation_id === spaceOf(c));

export const askedFile = (c: Ctx) => askedIn(c, c.get('world').files.files);
export const askedFolder = (c: Ctx) => askedIn(c, c.get('world').files.folders);
const askedIn = <Row extends { id: number; workstation_id: number }>(c: Ctx, rows: Row[]) =>
  rowById(c, inSpace(c, rows));

/** The path to a folder: its ancestors from the top down, then the folder itself. */
export function wayTo({ files: { folders } }: World, id: number | null): StoredFolder[] {
  const way: StoredFolder[] = [];
  for (let next = id; next !== null; next = way[0]!.parent_id) {
    way.unshift(found(folders.find((one) => one.id === next)));
  }
  return way;
}

/** Whether neither the folder nor any of its ancestors is in the trash. */
export const isReachable = (world: World, folder: number | null) =>
  wayTo(world, folder).every(({ trashed }) => !trashed);

/** The files that aren't in the trash, newest first. Default: those of the request's space. */
export const currentFiles = (c: Ctx, files = inSpace(c, c.get('world').files.files)) =>
  files
    .filter(({ trashed, folder_id }) => !trashed && isReachable(c.get('world'), folder_id))
    .sort((a, b) => (a.created_at < b.created_at ? 1 : -1));

export async function fileRecord(world: World, file: StoredFile): Promise<FileEntry> {
  const { content, trashed, linkedTo, ...record } = file;
  const folder = world.files.folders.find(({ id }) => id === file.folder_id);
  return {
    ...record,
    // An approximate size for PDF samples: rendering each one just to list it would be slow.
    size: 'kind' in content && content.kind === 'pdf' ? 1700 : (await bytesOf(content)).length,
    folder: folder ? { name_folder: folder.name } : null,
  };
}
export const fileRecords = (c: Ctx, files: StoredFile[]) =>
  Promise.all(files.map((file) => fileRecord(c.get('world'), file)));

export function folderRecord(
  { files: { folders, files } }: World,
  folder: StoredFolder,
): FileFolder {
  const { id, name, parent_id, workstation_id } = folder;
  return {
    id,
    name_folder: name,
    parent_id,
    workstation_id,
    status: 1,
    files_count: files.filter((one) => one.folder_id === id && !one.trashed).length,
    children_count: folders.filter((one) => one.parent_id === id && !one.trashed).length,
  };
}

/** The id of the submitted folder. It has to belong to the request's space (workstation). */
export function folderFor(c: Ctx, sent: unknown): number | null {
  if (!sent) return null;
  const folder = inSpace(c, c.get('world').files.folders).find(({ id }) => id === Number(sent));
  return folder && !folder.trashed ? folder.id : refuse(422, 'The selected folder is invalid.');
}

/** Stores an uploaded file. */
export async function keepFile(c: Ctx, sent: unknown, more: Partial<StoredFile> = {}) {
  const { files } = c.get('world').files;
  if (!(sent instanceof File) || sent.size > LARGEST) refuse(422, 'Send a file of up to 100 MB.');
  const id = nextId(files);
  const file: StoredFile = {
    id,
    name_file: sent.name,
    original_name: sent.name,
    name_strong: `${id}-${sent.name.replace(/[^\w.]+/g, '-')}`,
    mime_type: sent.type,
    type_file: /\.(\w+)$/.exec(sent.name)?.[1]?.toLowerCase() ?? '',
    folder_id: folderFor(c, c.get('body').folder_id),
    workstation_id: spaceOf(c),
    is_starred: false,
    trashed: false,
    created_at: serverTime(),
    updated_at: serverTime(),
    content: await contentSent(sent),
    ...more,
  };
  files.push(file);
  return file;
}
