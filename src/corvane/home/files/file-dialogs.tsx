import { useState } from 'react';

import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import type { ManagedFile, ManagedFolder } from '@/corvane/records/files/file-records';
import type { UploadSource } from '@/corvane/records/files/pick-upload';
import { UploadSheet } from '@/corvane/records/files/upload-sheet';

import { FileActionSheet } from './file-action-sheet';
import { FolderPickerModal } from './folder-picker-modal';
import { PromptModal } from './prompt-modal';
import type { FileChanges, ItemId, ItemKind } from './use-file-changes';

export type OpenDialog =
  | { kind: 'item'; file?: ManagedFile; folder?: ManagedFolder }
  | { kind: 'rename'; item: ItemKind; id: ItemId; name: string }
  | { kind: 'newFolder' }
  | { kind: 'move'; file: ManagedFile }
  | { kind: 'upload' };

type Props = {
  dialog: OpenDialog | null;
  onDialog: (dialog: OpenDialog | null) => void;
  isTrash: boolean;
  /** The folder that is shown. */
  folder: number | null;
  changes: FileChanges;
  onPreview: (file: ManagedFile) => void;
  onUpload: (source: UploadSource) => void;
};

/** All that opens over the file manager, one at a time. */
export function FileDialogs(props: Props) {
  const { dialog, onDialog, isTrash, folder, changes, onPreview, onUpload } = props;
  const close = () => onDialog(null);
  const closeAnd =
    <Args extends unknown[]>(act: (...args: Args) => unknown) =>
    (...args: Args) => {
      close();
      act(...args);
    };

  return (
    <>
      <FileActionSheet
        file={dialog?.kind === 'item' ? dialog.file : null}
        folder={dialog?.kind === 'item' ? dialog.folder : null}
        isTrash={isTrash}
        onClose={close}
        onPreview={closeAnd(onPreview)}
        onRename={({ id, name }, item) => onDialog({ kind: 'rename', item, id, name })}
        onMove={(file) => onDialog({ kind: 'move', file })}
        onStar={closeAnd(({ id }) => changes.star(id))}
        onDelete={closeAnd(({ id }, kind) => changes.remove(kind, id, isTrash))}
        onRestore={closeAnd(({ id }, kind) => changes.restore(kind, id))}
      />
      <FolderPickerModal
        visible={dialog?.kind === 'move'}
        currentFolderId={folder}
        onClose={close}
        onSelect={closeAnd((target) => {
          if (dialog?.kind === 'move') void changes.move(dialog.file.id, target);
        })}
      />
      <UploadSheet
        visible={dialog?.kind === 'upload'}
        onClose={close}
        onPick={closeAnd(onUpload)}
      />
      {dialog?.kind === 'newFolder' && (
        <NameDialog
          title="New folder"
          placeholder="Folder name"
          confirmLabel="Create"
          failure="Failed to create folder."
          onClose={close}
          onName={(name) => changes.createFolder(name, folder)}
        />
      )}
      {dialog?.kind === 'rename' && (
        <NameDialog
          title={dialog.item === 'file' ? 'Rename file' : 'Rename folder'}
          initialValue={dialog.name}
          confirmLabel="Rename"
          failure="Rename failed."
          onClose={close}
          onName={(name) => changes.rename(dialog.item, dialog.id, name)}
        />
      )}
    </>
  );
}

type NameProps = {
  title: string;
  initialValue?: string;
  placeholder?: string;
  confirmLabel: string;
  failure: string;
  onClose: () => void;
  /** Resolves to whether the name was taken. */
  onName: (name: string) => Promise<boolean>;
};

/** Stays open until the name is saved, so that a failure doesn't take what was typed. */
function NameDialog({ failure, onClose, onName, ...texts }: NameProps) {
  const { busy, run } = useOneAtATime();
  const [failed, setFailed] = useState(false);
  const confirm = (text: string) => {
    const name = text.trim();
    if (!name) return onClose();
    void run(async () => {
      setFailed(false);
      if (await onName(name)) onClose();
      else setFailed(true);
    });
  };
  return (
    <PromptModal
      visible
      {...texts}
      busy={busy}
      error={failed ? failure : null}
      onCancel={onClose}
      onConfirm={confirm}
    />
  );
}
