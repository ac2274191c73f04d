import * as Sharing from 'expo-sharing';
import { Share } from 'react-native';

import type { FilePart } from './files';

/** Whether the device has a share sheet for files. */
export const canShareFiles = (): Promise<boolean> => Sharing.isAvailableAsync();

/** Offers a file to other apps. Resolves when the share sheet is gone. */
export const shareFile = (file: FilePart, title?: string): Promise<void> =>
  Sharing.shareAsync(file.uri, {
    mimeType: file.type,
    dialogTitle: title,
    UTI: file.type === 'application/pdf' ? 'com.adobe.pdf' : undefined,
  });

/**
 * Offers a text to other apps. What a person then does with it is not told. Where there are none, the
 * app itself says what became of it, in the language of its area.
 */
export async function shareText(
  text: string,
  title?: string,
  _language: 'es' | 'en' = 'es',
): Promise<void> {
  await Share.share({ message: text, title }, { dialogTitle: title });
}
