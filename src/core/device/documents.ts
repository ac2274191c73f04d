import * as DocumentPicker from 'expo-document-picker';

import type { PickedFile } from './files';

/**
 * Lets the user pick files of any type. They are copied to the cache, so that they stay readable
 * until they are uploaded. Empty if the user cancels.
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
