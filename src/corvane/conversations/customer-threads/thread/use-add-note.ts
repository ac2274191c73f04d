import { api } from '@/core/api/client';
import { askForText, showAlert } from '@/core/device/dialogs';
import { useDraft } from '@/core/session/use-draft';
import { createOnce } from '@/corvane/kit/data/create-once';
import { recordIn } from '@/corvane/kit/data/created-record';
import { listOf } from '@/corvane/kit/data/list-of';

type Note = { id: number; description?: string | null; created_at?: string | null };

/** Asks for an internal note about a contact, and again for the same one where it can't be saved. */
export function useAddNote(contactId: string) {
  const { draft, setDraft, clear, send } = useDraft(`note about ${contactId}`, '');

  const addNote = async (begun: string): Promise<void> => {
    const text = await askForText({
      title: 'New note',
      message: 'Add an internal note about this client',
      initial: begun,
      action: 'Save',
      cancel: 'Cancel',
    });
    const note = text?.trim();
    if (!note) return clear();
    setDraft(note);
    if (await send(() => createNote(contactId, note))) {
      return showAlert('Could not save', 'The note could not be saved. Please try again.', [
        { text: 'OK', onPress: () => void addNote(note) },
      ]);
    }
    showAlert('Note saved', 'Added to this client’s notes.');
  };
  return () => void addNote(draft);
}

const createNote = (person_id: string, description: string): Promise<Note> =>
  createOnce({
    kind: `note about ${person_id}`,
    sent: { description },
    make: async () => {
      const note = { description, person_id, is_internal: true };
      return recordIn((await api.post('admin/note/contact', note)).data);
    },
    list: async () =>
      listOf((await api.get('admin/notes/contact', { params: { contact_id: person_id } })).data),
    inWords: (note) => [note.description],
  });
