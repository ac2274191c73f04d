import { isRecord } from '@/core/api/answers';
import { httpStatus, mayBeDone } from '@/core/api/errors';

import { fileActions } from './file-actions';
import { fileManagerService } from './file-manager-service';

export type ItemKind = 'file' | 'folder';
export type ItemId = number | string;

/** What was put into the trash from here, as far as anybody knows. Several open lists may still show it. */
const putAway = new Set<string>();

/**
 * Puts an item into the trash. The same request destroys what lies there already, so an item that
 * may have been put there before is looked for first.
 */
export async function moveToTrash(kind: ItemKind, id: ItemId): Promise<void> {
  const item = `${kind} ${id}`;
  if (putAway.has(item) && (await isInTrash(kind, id))) return;
  putAway.add(item);
  try {
    await (kind === 'file' ? fileActions.remove(id) : fileActions.removeFolder(id));
  } catch (failure) {
    if (!mayBeDone(failure)) putAway.delete(item);
    throw failure;
  }
}

export async function restore(kind: ItemKind, id: ItemId): Promise<void> {
  await (kind === 'file' ? fileActions.restore(id) : fileActions.restoreFolder(id));
  putAway.delete(`${kind} ${id}`);
}

async function isInTrash(kind: ItemKind, id: ItemId): Promise<boolean> {
  try {
    const { getFile, getFolder } = fileManagerService;
    const body = await (kind === 'file' ? getFile(id) : getFolder(id));
    return isRecord(body?.data) && !!body.data.deleted_at;
  } catch (failure) {
    if (httpStatus(failure) === 404) return true;
    throw failure;
  }
}
