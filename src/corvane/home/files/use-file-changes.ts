import { mayBeDone } from '@/core/api/errors';
import { askToConfirm, showAlert } from '@/core/device/dialogs';
import type { FilePart } from '@/core/device/files';
import { failureWords } from '@/corvane/kit/data/failure-words';
import { useNavigation } from '@/corvane/kit/navigation/router';
import { useBanner } from '@/corvane/records/files/use-banner';

import { fileActions } from './file-actions';
import { moveToTrash, restore, type ItemId, type ItemKind } from './trash';

/** What is being changed. Several open lists can show the same item, so it belongs to none of them. */
const underWay = new Set<string>();

const itemName = (kind: ItemKind, id: ItemId) => `${kind} ${id}`;

/**
 * What people do to files and folders. Each tells how it went, and has the lists read again;
 * `onChanged` hears which item may be another one now.
 */
export function useFileChanges(onChanged: (kind?: ItemKind, id?: ItemId) => void) {
  const { banner, setBanner } = useBanner();
  const navigation = useNavigation();

  /** Who has left the list meanwhile would not see a word on it. */
  const tellFailure = (text: string) => {
    if (navigation.isFocused()) setBanner({ kind: 'err', text });
    else showAlert('Files', text);
  };

  type Item = [kind: ItemKind, id: ItemId];

  /** Resolves to whether it was done. */
  const run = async (
    action: () => Promise<unknown>,
    done: string | null,
    failed: string,
    item?: Item,
  ) => {
    const name = item && itemName(...item);
    if (name && underWay.has(name)) return false;
    if (name) underWay.add(name);
    const failure = await action().then(
      () => null,
      (reason: unknown) => reason ?? failed,
    );
    if (name) underWay.delete(name);
    if (failure) tellFailure(failureWords(failure, failed));
    else if (done !== null) setBanner({ kind: 'ok', text: done });
    // It may have been done all the same.
    if (!failure || mayBeDone(failure)) onChanged(item?.[0], item?.[1]);
    return !failure;
  };

  return {
    banner,
    tellFailure,
    upload: (file: FilePart, folder: ItemId | null) =>
      run(
        () => fileActions.upload(file, folder),
        'File uploaded.',
        'Upload failed. Please try again.',
      ),
    createFolder: (name: string, parent: ItemId | null) =>
      run(
        () => fileActions.createFolder(name, parent),
        'Folder created.',
        'Failed to create folder.',
      ),
    rename: (kind: ItemKind, id: ItemId, name: string) =>
      run(
        () => (kind === 'file' ? fileActions.rename(id, name) : fileActions.renameFolder(id, name)),
        'Renamed.',
        'Rename failed.',
        [kind, id],
      ),
    move: (id: ItemId, folder: number | null) =>
      run(() => fileActions.move(id, folder), 'Moved.', 'Move failed.', ['file', id]),
    star: (id: ItemId) =>
      run(() => fileActions.star(id), 'Updated.', 'Failed to update.', ['file', id]),
    restore: (kind: ItemKind, id: ItemId) =>
      run(() => restore(kind, id), 'Restored.', 'Restore failed.', [kind, id]),
    /** To the trash, and from there for good. */
    remove: (kind: ItemKind, id: ItemId, fromTrash: boolean) =>
      fromTrash
        ? run(
            () => (kind === 'file' ? fileActions.remove(id) : fileActions.removeFolder(id)),
            null,
            'Delete failed.',
            [kind, id],
          )
        : run(() => moveToTrash(kind, id), 'Moved to trash.', 'Delete failed.', [kind, id]),
    emptyTrash: async () => {
      const sure = await askToConfirm({
        title: 'Empty trash?',
        message: 'Everything in it will be deleted for good.',
        action: 'Empty trash',
        cancel: 'Cancel',
        destructive: true,
      });
      if (sure) await run(fileActions.emptyTrash, 'Trash emptied.', 'Failed to empty trash.');
    },
  };
}

export type FileChanges = ReturnType<typeof useFileChanges>;
