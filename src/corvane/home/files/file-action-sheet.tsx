import type { ManagedFile, ManagedFolder } from '@/corvane/records/files/file-records';
import { OptionsSheet } from '@/corvane/records/files/options-sheet';
import { SheetRow } from '@/corvane/records/files/sheet-row';

import type { ItemKind } from './use-file-changes';

type FileItem = ManagedFile | ManagedFolder;

type Props = {
  file?: ManagedFile | null;
  folder?: ManagedFolder | null;
  isTrash: boolean;
  onClose: () => void;
  onPreview: (file: ManagedFile) => void;
  onRename: (item: FileItem, kind: ItemKind) => void;
  onMove: (file: ManagedFile) => void;
  onStar: (file: ManagedFile) => void;
  onDelete: (item: FileItem, kind: ItemKind) => void;
  onRestore: (item: FileItem, kind: ItemKind) => void;
};

/** What can be done to a file or a folder. */
export function FileActionSheet(props: Props) {
  const { file, folder, isTrash, onClose } = props;
  const item = file ?? folder;
  return (
    <OptionsSheet visible={!!item} title={item?.name ?? ''} onClose={onClose}>
      {item && (isTrash ? <TrashRows {...props} /> : <Rows {...props} />)}
    </OptionsSheet>
  );
}

function Rows({ file, folder, onPreview, onRename, onMove, onStar, onDelete }: Props) {
  const item = file ?? folder!;
  const kind = file ? 'file' : 'folder';
  return (
    <>
      {file && (
        <>
          <SheetRow icon="eye-outline" label="Preview" onPress={() => onPreview(file)} />
          <SheetRow
            icon={file.starred ? 'star' : 'star-outline'}
            label={file.starred ? 'Remove star' : 'Add star'}
            onPress={() => onStar(file)}
          />
        </>
      )}
      <SheetRow icon="create-outline" label="Rename" onPress={() => onRename(item, kind)} />
      {file && (
        <SheetRow icon="folder-outline" label="Move to folder" onPress={() => onMove(file)} />
      )}
      <SheetRow
        icon="trash-outline"
        label="Delete"
        tone="danger"
        onPress={() => onDelete(item, kind)}
      />
    </>
  );
}

function TrashRows({ file, folder, onRestore, onDelete }: Props) {
  return (
    <>
      <SheetRow
        icon="refresh"
        label="Restore"
        onPress={() => onRestore(file ?? folder!, file ? 'file' : 'folder')}
      />
      {file && (
        <SheetRow
          icon="trash"
          label="Delete permanently"
          tone="danger"
          onPress={() => onDelete(file, 'file')}
        />
      )}
    </>
  );
}
