import { File, Paths } from 'expo-file-system';
import { readFileSync } from 'node:fs';

/*
 * The phone's own pickers, in place of `expo-image-picker` and `expo-document-picker`. Access is
 * granted, and a test says beforehand what is chosen.
 */

const chosen: object[] = [];

/** Puts a file on the phone, which the next picker that opens will give. */
export function choose(name = 'butaca.png', mimeType = 'image/png', from = LOGO) {
  const content = readFileSync(from);
  const file = new File(Paths.cache, name.replace(/heic$/, 'jpeg'));
  file.write(content);
  const document = { uri: file.uri, name, mimeType, size: content.length };
  // Of a picture the phone gives a smaller copy, and tells how large the original was.
  chosen.push({ ...document, type: 'image', fileName: name, fileSize: 12_000_000 });
}
const LOGO = 'assets/images/velmora-logo.png';

/** Has the phone end the app while the camera is open: its picture waits for the next run. */
export const endAppInCamera = () => void (isEnding = true);
let isEnding = false;

const give = async () => ({ canceled: !chosen.length, assets: chosen.splice(0) });
export const launchImageLibraryAsync = give;
export const launchCameraAsync = () => (isEnding ? new Promise(() => undefined) : give());
export const getPendingResultAsync = give;
export const getDocumentAsync = give;

export const requestMediaLibraryPermissionsAsync = jest.fn(async () => ({ granted: true }));
export const requestCameraPermissionsAsync = jest.fn(async () => ({ granted: true }));
