/*
 * Turns a single dialog value into the matching sheet or prompt of the file manager. The caller
 * owns that value: dialogs close by setting it to null, and the item sheet leads on to renaming or
 * moving by replacing it. Actions on existing items go through the changes object, while names
 * typed into a prompt are sent by fileActions from within NameDialog. That component keeps the
 * prompt open during saving and reports success through changes.tell.
 */
import { useState } from 'react';

import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import type { UploadSource } from '@/corvane/records/files/pick-upload';
import { UploadSheet } from '@/corvane/records/files/upload-sheet';

import { FileActionSheet } from './file-action-sheet';
import { fileActions, type ItemId, type ItemKind } from './file-actions';
import { FolderPickerModal } from './folder-picker-modal';
import type { ManagedFile, ManagedFolder } from './managed-files';
import { PromptModal } from './prompt-modal';
import type { FileChanges } from './use-file-changes';

/**
 * One union instead of a flag for each dialog, so two can't be open together. The item variant
 * holds just a kind and an id, since the item itself is looked up in the lists on each render.
 */
export type OpenDialog =
  | { kind: 'item'; item: ItemKind; id: ItemId }
  | { kind: 'rename'; item: ItemKind; id: ItemId; name: string }
  | { kind: 'newFolder' }
  | { kind: 'move'; file: Pick<ManagedFile, 'id' | 'name'> }
  | { kind: 'upload' };

/**
 * The files and folders must be those on display: an item missing from them can't be found, and
 * its sheet then isn't shown even though dialog is still set.
 */
type Props = {
  dialog: OpenDialog | null;
  onDialog: (dialog: OpenDialog | null) => void;
  files: ManagedFile[];
  folders: ManagedFolder[];
  isTrash: boolean;
  /** Id of the open folder. Null at the top level. */
  folder: number | null;
  changes: FileChanges;
  onPreview: (file: ManagedFile) => void;
  onUpload: (source: UploadSource) => void;
};

/** The file manager's dialogs and sheets, of which one is open at a time. */
export function FileDialogs(props: Props) {
  const { dialog, onDialog, isTrash, folder, changes, onPreview, onUpload } = props;
  const close = () => onDialog(null);
  /** Look the item up in the current list, so that the sheet's actions fit its latest state. */
  const find = <Item extends { id: ItemId }>(kind: ItemKind, items: Item[]) =>
    dialog?.kind === 'item' && dialog.item === kind
      ? items.find(({ id }) => id === dialog.id)
      : undefined;
  // Wraps an action so that the dialog closes first and the action then runs with the same
  // arguments. The result isn't awaited, so a slow request doesn't hold the sheet open.
  const closeAnd =
    <Args extends unknown[]>(act: (...args: Args) => unknown) =>
    (...args: Args) => {
      close();
      act(...args);
    };

  // Renaming and moving skip closeAnd because they set the next dialog themselves. In the trash,
  // deletion calls destroy without a kind, which suffices because the sheet offers it there for
  // files only. The name dialogs are mounted only while open, so each opening starts with fresh
  // state.
  return (
    <>
      <FileActionSheet
        file={find('file', props.files)}
        folder={find('folder', props.folders)}
        isTrash={isTrash}
        onClose={close}
        onPreview={closeAnd(onPreview)}
        onRename={({ id, name }, item) => onDialog({ kind: 'rename', item, id, name })}
        onMove={(file) => onDialog({ kind: 'move', file })}
        onStar={closeAnd(changes.star)}
        onDelete={closeAnd((item, kind) =>
          isTrash ? changes.destroy(item) : changes.remove(kind, item),
        )}
        onRestore={closeAnd((item, kind) => changes.restore(kind, item))}
      />
      <FolderPickerModal
        visible={dialog?.kind === 'move'}
        currentFolderId={folder}
        onClose={close}
        onSelect={closeAnd((target) => {
          // The dialog has been closed by now, but this closure still holds the value from its
          // render, so the file to move is known. The check narrows the type.
          if (dialog?.kind === 'move') void changes.move(dialog.file, target);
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
          onName={(name) => fileActions.createFolder(name, folder)}
          onDone={() => changes.tell({ kind: 'ok', text: 'Folder created.' })}
        />
      )}
      {dialog?.kind === 'rename' && (
        <NameDialog
          of={`${dialog.item} ${dialog.id}`}
          title={dialog.item === 'file' ? 'Rename file' : 'Rename folder'}
          about={dialog.name}
          initialValue={dialog.name}
          confirmLabel="Rename"
          failure="Rename failed."
          onClose={close}
          onName={(name) => fileActions.rename(dialog.item, dialog.id, name)}
          onDone={() => changes.tell({ kind: 'ok', text: 'Renamed.' })}
        />
      )}
    </>
  );
}

/**
 * The texts and callbacks that differ between creating a folder and renaming an item.
 */
type NameProps = {
  /** Identifies the item being named; part of the draft's key. */
  of: string;
  title: string;
  /** The item's current name, for the alert shown if saving fails after the user has left. */
  about?: string;
  initialValue?: string;
  placeholder?: string;
  confirmLabel: string;
  failure: string;
  onClose: () => void;
  /**
   * Sends the request. It must reject on failure, as a resolved promise counts as saved.
   */
  onName: (name: string) => Promise<unknown>;
  onDone: () => void;
};

function NameDialog({ of, about, initialValue = '', failure, onClose, ...props }: NameProps) {
  // Taking the callbacks out leaves title, placeholder and confirmLabel in texts, which can then
  // be spread onto PromptModal as they are.
  const { onName, onDone, ...texts } = props;
  // The place must differ for each item, or a name typed for one could turn up for another. For
  // file 12 it is "name of file 12", and for a new folder at the top level "name of new folder in
  // null".
  const form = useFormDraft({
    place: `name of ${of}`,
    title: texts.title,
    about,
    start: { name: initialValue },
    whyNot: failure,
    onClose,
  });
  // Kept from the first render. Confirming writes the trimmed name into the form, and without this
  // the prompt's initial value would change while it is open.
  const [initialName] = useState(form.fields.name);
  const confirm = async (text: string) => {
    const name = text.trim();
    // A name of nothing but spaces closes the dialog without sending a request.
    if (!name) return form.close();
    form.set('name', name);
    // The trimmed text is both stored in the form and sent: " Plans " becomes "Plans". The success
    // message depends on saved, so a failed request shows form.frame.error in the prompt instead.
    const { saved } = await form.save(() => onName(name));
    if (saved) onDone();
  };
  return (
    <PromptModal
      visible
      {...texts}
      initialValue={initialName}
      busy={form.saving}
      error={form.frame.error}
      onCancel={form.close}
      onConfirm={(text) => void confirm(text)}
    />
  );
}
