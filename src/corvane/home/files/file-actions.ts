import { recordIn } from '@/core/api/answers';
import { deleteRecord } from '@/core/api/carry-out';
import { httpStatus, mayBeDone } from '@/core/api/errors';
import { tellNews } from '@/core/api/news';
import { path } from '@/core/api/path';
import { isSame } from '@/core/api/same-record';
import { getWorkstationId, inThisSpace } from '@/core/spaces/active-workstation';
import { createOnce } from '@/corvane/kit/data/create-once';

import { fileManagerService as service } from './file-manager-service';
import {
  normalizeFile,
  normalizeFolder,
  toArray,
  type ManagedFile,
  type ManagedFolder,
} from './managed-files';

export type ItemKind = 'file' | 'folder';
export type ItemId = number | string;
type Item = Partial<ManagedFile & ManagedFolder> & { deleted_at?: null };

/**
 * Fetches a file or folder. Null if it is in the trash, where the request doesn't find it.
 * Undefined if the response isn't recognisable as this item. Fields that the response lacks stay
 * undefined.
 */
async function readItem(kind: ItemKind, id: ItemId): Promise<Item | null | undefined> {
  try {
    const body = await (kind === 'file' ? service.getFile(id) : service.getFolder(id));
    const item = recordIn(body);
    if (String(item.id) !== String(id)) return undefined;
    if (item.deleted_at) return null;
    if (kind === 'folder') return normalizeFolder(item);
    const { starred, ...file } = normalizeFile(item);
    return (item.is_starred ?? item.starred) == null ? file : { ...file, starred };
  } catch (failure) {
    if (httpStatus(failure) === 404) return null;
    throw failure;
  }
}

/**
 * Sends an action that brings a file or folder into the `wanted` state, where null means the trash.
 * Skips it if the item is in that state already, because the actions aren't idempotent: a second
 * star removes the first, and a second delete is permanent. After a lost response the item is
 * refetched to see whether the action succeeded.
 */
async function bring(
  kind: ItemKind,
  id: ItemId,
  wanted: Item | null,
  send: () => Promise<unknown>,
): Promise<void> {
  const act = inThisSpace(send);
  const read = inThisSpace(() => readItem(kind, id));
  const isDone = (now: Item | null | undefined) => {
    if (!now || !wanted) return now === wanted;
    return Object.entries(wanted).every(
      ([name, value]) => name in now && isSame(now[name as keyof Item], value),
    );
  };
  const before = await read();
  if (isDone(before)) return tellNews();
  await act().catch(async (failure) => {
    const now = mayBeDone(failure) ? await read().catch(() => undefined) : undefined;
    // The item was in the trash before the action. If it can be fetched now, it has been restored.
    if (!isDone(before === null && now ? { ...now, deleted_at: null } : now)) throw failure;
  });
}

export const fileActions = {
  createFolder: (name: string, parent_id: ItemId | null) => {
    const workstation_id = getWorkstationId() ?? '';
    return createOnce<ManagedFolder>({
      kind: `folder in ${parent_id}`,
      sent: { name, parent_id },
      make: async () => recordIn(await service.createFolder({ name, workstation_id, parent_id })),
      list: async () => toArray(await service.listFolders({ parent_id })).map(normalizeFolder),
      inWords: (folder) => [folder.name],
    });
  },
  rename: (kind: ItemKind, id: ItemId, name: string) =>
    bring(kind, id, { name }, () =>
      kind === 'file'
        ? service.updateFile(id, { name_file: name })
        : service.updateFolder(id, { name }),
    ),
  move: (id: ItemId, folder_id: number | null) =>
    bring('file', id, { folder_id }, () => service.moveFile(id, folder_id)),
  star: (id: ItemId, starred: boolean) =>
    bring('file', id, { starred }, () => service.toggleStar(id)),
  /** Moves the item to the trash. */
  remove: (kind: ItemKind, id: ItemId) =>
    bring(kind, id, null, () =>
      kind === 'file' ? service.deleteFile(id) : service.deleteFolder(id),
    ),
  restore: (kind: ItemKind, id: ItemId) =>
    bring(kind, id, { deleted_at: null }, () =>
      kind === 'file' ? service.restoreFile(id) : service.restoreFolder(id),
    ),
  /** Permanently deletes a file from the trash. Throws if the file has been restored meanwhile. */
  destroy: async (id: ItemId) => {
    const remove = inThisSpace(deleteRecord);
    if (await readItem('file', id)) {
      tellNews();
      throw new Error('It was restored.');
    }
    await remove(path`admin/files-manager/${id}`);
  },
  emptyTrash: () => service.emptyTrash(),
};
