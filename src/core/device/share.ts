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
 * Opens the share sheet for a text. Android doesn't report the outcome. `_language` is for the
 * browser version's alerts.
 */
export async function shareText(
  text: string,
  title?: string,
  _language: 'es' | 'en' = 'es',
): Promise<void> {
  await Share.share({ message: text, title }, { dialogTitle: title });
}
