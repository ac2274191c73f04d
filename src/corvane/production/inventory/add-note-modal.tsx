/*
 * Lets the user write a note and adds it to a material. The draft holds the text, `save` turns
 * away a blank one, and `addNote` gives `writeOnce` the text, the notes known so far, the request
 * that posts it and a way to read the notes again.
 */
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { showAlert } from '@/core/device/dialogs';
import { useForgetOnLeave } from '@/core/session/use-forget-on-leave';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { writeOnce } from '@/corvane/production/supplies/supplies-api';

import { selectDetail, type MaterialNote } from './material';
import { MATERIALS } from './materials';

type Props = {
  visible: boolean;
  materialId: number;
  /** The material's existing notes. */
  notes: MaterialNote[];
  onClose: () => void;
};

/** The form for a note about a material. A closed form keeps its text until the user leaves the screen. */
export function AddNoteModal({ visible, materialId, notes, onClose }: Props) {
  // The material's id is part of the place, so drafts for different materials have different
  // places.
  const form = useFormDraft({
    place: `note about material ${materialId}`,
    title: 'Add Note',
    start: { description: '' },
    whyNot: 'Failed to add note',
    onClose,
  });
  useForgetOnLeave(form.close);
  // Must stay below the hooks, which React needs to run in the same order on every render, also
  // while the form is hidden.
  if (!visible) return null;

  const save = async () => {
    // Trimming serves the test only: the text is sent as typed.
    if (!form.fields.description.trim()) {
      return showAlert('Note required', 'Please write a note.');
    }
    await form.save(({ description }) => addNote(materialId, description, notes));
  };

  // `onClose` comes after the spread so that it wins over one in `form.frame`. It is null during a
  // save.
  return (
    <FormSheet
      {...form.frame}
      onClose={form.saving ? null : form.putAside}
      withCancel
      onSave={save}
    >
      <TextField
        label="Note"
        placeholder="Write a note"
        multiline
        autoFocus
        {...form.text('description')}
      />
    </FormSheet>
  );
}

/**
 * The second read goes through `selectDetail`, which throws if the answer has no material, so an
 * odd answer isn't taken for an empty list of notes.
 */
const addNote = (id: number, description: string, shown: MaterialNote[]) =>
  writeOnce(
    `material ${id}`,
    description,
    shown,
    () => api.post(path`admin/inventory/${id}/notes`, { description }),
    async () => selectDetail((await api.get(MATERIALS.recordPath(id))).data).notes,
  );
