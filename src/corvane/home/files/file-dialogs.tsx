import { useState } from 'react';

import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import type { UploadSource } from '@/corvane/records/files/pick-upload';
import { UploadSheet } from '@/corvane/records/files/upload-sheet';

import { FileActionSheet } from './file-action-sheet';
import { FolderPickerModal } from './folder-picker-modal';
import type { ManagedFile, ManagedFolder } from './managed-files';
import { PromptModal } from './prompt-modal';
import type { ItemId, ItemKind } from './trash';
import type { FileChanges } from './use-file-changes';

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
          of={`new folder in ${folder}`}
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
          of={`${dialog.item} ${dialog.id}`}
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
  /** What gets the name. */
  of: string;
  title: string;
  initialValue?: string;
  placeholder?: string;
  confirmLabel: string;
  failure: string;
  onClose: () => void;
  /** Resolves to whether the name was taken. */
  onName: (name: string) => Promise<boolean>;
};

function NameDialog({ of, initialValue = '', failure, onClose, onName, ...texts }: NameProps) {
  const form = useFormDraft({
    place: `name of ${of}`,
    title: texts.title,
    start: { name: initialValue },
    whyNot: () => failure,
    onClose,
  });
  const [initialName] = useState(form.fields.name);
  const confirm = (text: string) => {
    const name = text.trim();
    if (!name) return form.close();
    form.set('name', name);
    void form.save(async () => {
      if (!(await onName(name))) throw new Error(failure);
    });
  };
  return (
    <PromptModal
      visible
      {...texts}
      initialValue={initialName}
      busy={form.saving}
      error={form.frame.error}
      onCancel={form.close}
      onConfirm={confirm}
    />
  );
}
