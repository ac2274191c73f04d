import { api } from '@/core/api/client';
import { askForText, showAlert } from '@/core/device/dialogs';

/** Asks for an internal note about a contact, and again for the same one where it can't be saved. */
export async function addNote(contactId: string, initial = ''): Promise<void> {
  const note = await askForText({
    title: 'New note',
    message: 'Add an internal note about this client',
    initial,
    action: 'Save',
    cancel: 'Cancel',
  });
  const description = note?.trim();
  if (!description) return;
  try {
    await api.post('admin/note/contact', { description, person_id: contactId, is_internal: true });
  } catch {
    showAlert('Could not save', 'The note could not be saved. Please try again.', [
      { text: 'OK', onPress: () => void addNote(contactId, description) },
    ]);
    return;
  }
  showAlert('Note saved', 'Added to this client’s notes.');
}
