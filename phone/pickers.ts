import { File, Paths } from 'expo-file-system';
import { readFileSync } from 'node:fs';

/*
 * Mocks the native pickers of `expo-image-picker` and `expo-document-picker`. Their permissions are
 * granted. Tests call `choose` before the app opens a picker.
 */

const chosen: object[] = [];

/** Creates a file on the phone, which the next picker returns as the user's choice. */
export function choose(name = 'butaca.png', mimeType = 'image/png', from = LOGO) {
  const content = readFileSync(from);
  const file = new File(Paths.cache, name.replace(/heic$/, 'jpeg'));
  file.write(content);
  const document = { uri: file.uri, name, mimeType, size: content.length };
  // For a photo, the phone returns a smaller copy, but `fileSize` is that of the original, in
  // bytes.
  chosen.push({ ...document, type: 'image', fileName: name, fileSize: 12_000_000 });
}
const LOGO = 'assets/images/velmora-logo.png';

/**
 * Simulates that Android closes the app while the camera is open. The app can fetch the photo after
 * its next start.
 */
export const endAppInCamera = () => void (isEnding = true);
let isEnding = false;

const give = async () => ({ canceled: !chosen.length, assets: chosen.splice(0) });
export const launchImageLibraryAsync = give;
export const launchCameraAsync = () => (isEnding ? new Promise(() => undefined) : give());
export const getPendingResultAsync = give;
export const getDocumentAsync = give;

export const requestMediaLibraryPermissionsAsync = jest.fn(async () => ({ granted: true }));
export const requestCameraPermissionsAsync = jest.fn(async () => ({ granted: true }));
