import * as DocumentPicker from 'expo-document-picker';

import type { PickedFile } from './files';

/**
 * Lets a person choose files of any kind. They are copied to the app's cache, so that they can still be
 * read when they are sent. Empty when nothing was chosen.
 */
export async function pickDocuments({ multiple = false } = {}): Promise<PickedFile[]> {
  const result = await DocumentPicker.getDocumentAsync({ multiple, copyToCacheDirectory: true });
  return (result.assets ?? []).map(({ uri, name, mimeType, size }) => ({
    uri,
    name: name || null,
    type: mimeType || null,
    size: size ?? null,
  }));
}
