import { useRef } from 'react';

import { isUnanswered } from '@/core/api/errors';
import type { FilePart } from '@/core/device/files';
import { useBanner } from '@/corvane/records/files/use-banner';

import { fileActions } from './file-actions';

export type ItemKind = 'file' | 'folder';
export type ItemId = number | string;

/** What people do to files and folders. Each tells how it went, and has the lists read again. */
export function useFileChanges(onChanged: () => void) {
  const { banner, setBanner } = useBanner();
  const deleting = useRef(new Set<string>());

  const tellFailure = (text: string) => setBanner({ kind: 'err', text });

  /** Resolves to whether it was done. */
  const run = async (action: Promise<unknown>, done: string | null, failed: string) => {
    try {
      await action;
    } catch (failure) {
      tellFailure(failed);
      // It may have been done all the same, and a file that is deleted twice is gone for good.
      if (isUnanswered(failure)) onChanged();
      return false;
    }
    if (done !== null) setBanner({ kind: 'ok', text: done });
    onChanged();
    return true;
  };

  return {
    banner,
    tellFailure,
    upload: (file: FilePart, folder: ItemId | null) =>
      run(fileActions.upload(file, folder), 'File uploaded.', 'Upload failed. Please try again.'),
    createFolder: (name: string, parent: ItemId | null) =>
      run(fileActions.createFolder(name, parent), 'Folder created.', 'Failed to create folder.'),
    rename: (kind: ItemKind, id: ItemId, name: string) =>
      run(
        kind === 'file' ? fileActions.rename(id, name) : fileActions.renameFolder(id, name),
        'Renamed.',
        'Rename failed.',
      ),
    move: (id: ItemId, folder: number | null) =>
      run(fileActions.move(id, folder), 'Moved.', 'Move failed.'),
    star: (id: ItemId) => run(fileActions.star(id), 'Updated.', 'Failed to update.'),
    restore: (kind: ItemKind, id: ItemId) =>
      run(
        kind === 'file' ? fileActions.restore(id) : fileActions.restoreFolder(id),
        'Restored.',
        'Restore failed.',
      ),
    /** To the trash, and from there for good. While it runs, the same item isn't deleted again. */
    remove: async (kind: ItemKind, id: ItemId, fromTrash: boolean) => {
      const item = `${kind} ${id}`;
      if (deleting.current.has(item)) return;
      deleting.current.add(item);
      await run(
        kind === 'file' ? fileActions.remove(id) : fileActions.removeFolder(id),
        fromTrash ? null : 'Moved to trash.',
        'Delete failed.',
      );
      deleting.current.delete(item);
    },
    emptyTrash: () => run(fileActions.emptyTrash(), 'Trash emptied.', 'Failed to empty trash.'),
  };
}

export type FileChanges = ReturnType<typeof useFileChanges>;
