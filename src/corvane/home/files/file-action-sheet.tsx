/*
 * Offers the actions that fit one file or folder, with a different set of rows in the trash. The
 * sheet is open exactly while it is given an item, so the caller closes it by clearing both props.
 * Rows carry out nothing themselves: each press hands the item, and where needed its kind, to a
 * callback.
 */
import { ActionRow } from '@/corvane/kit/ui/action-row';
import { ActionSheet } from '@/corvane/kit/ui/action-sheet';

import type { ItemKind } from './file-actions';
import type { ManagedFile, ManagedFolder } from './managed-files';

type FileItem = ManagedFile | ManagedFolder;

/**
 * Pass either a file or a folder. If both are set, the file wins.
 */
type Props = {
  file?: ManagedFile | null;
  folder?: ManagedFolder | null;
  isTrash: boolean;
  onClose: () => void;
  onPreview: (file: ManagedFile) => void;
  onRename: (item: FileItem, kind: ItemKind) => void;
  onMove: (file: ManagedFile) => void;
  onStar: (file: ManagedFile) => void;
  /**
   * Called from both sets of rows. The caller has to tell moving to the trash from deleting
   * permanently, by the same isTrash that it passed in.
   */
  onDelete: (item: FileItem, kind: ItemKind) => void;
  onRestore: (item: FileItem, kind: ItemKind) => void;
};

/** A sheet with the actions for a file or folder, such as renaming and deleting. */
export function FileActionSheet(props: Props) {
  const { file, folder, isTrash, onClose } = props;
  // Without an item the sheet stays mounted but invisible, with an empty title and no rows.
  const item = file ?? folder;
  return (
    <ActionSheet visible={!!item} title={item?.name ?? ''} onClose={onClose}>
      {item && (isTrash ? <TrashRows {...props} /> : <Rows {...props} />)}
    </ActionSheet>
  );
}

function Rows({ file, folder, onPreview, onRename, onMove, onStar, onDelete }: Props) {
  // The assertion holds because FileActionSheet renders these rows only if one of the two is set.
  const item = file ?? folder!;
  const kind = file ? 'file' : 'folder';
  // Preview, star and move are offered for files only; rename and delete also work on folders.
  return (
    <>
      {file && (
        <>
          <ActionRow icon="eye-outline" label="Preview" onPress={() => onPreview(file)} />
          <ActionRow
            icon={file.starred ? 'star' : 'star-outline'}
            label={file.starred ? 'Remove star' : 'Add star'}
            onPress={() => onStar(file)}
          />
        </>
      )}
      <ActionRow icon="create-outline" label="Rename" onPress={() => onRename(item, kind)} />
      {file && (
        <ActionRow icon="folder-outline" label="Move to folder" onPress={() => onMove(file)} />
      )}
      <ActionRow
        icon="trash-outline"
        label="Delete"
        tone="danger"
        onPress={() => onDelete(item, kind)}
      />
    </>
  );
}

/**
 * A folder in the trash can be restored but has no row for permanent deletion, so onDelete is
 * called here with files only.
 */
function TrashRows({ file, folder, onRestore, onDelete }: Props) {
  return (
    <>
      <ActionRow
        icon="refresh"
        label="Restore"
        onPress={() => onRestore(file ?? folder!, file ? 'file' : 'folder')}
      />
      {file && (
        <ActionRow
          icon="trash"
          label="Delete permanently"
          tone="danger"
          onPress={() => onDelete(file, 'file')}
        />
      )}
    </>
  );
}
