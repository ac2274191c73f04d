import { Directory, File, Paths } from 'expo-file-system';

import { cacheName } from './cache-name';

export type Content = Uint8Array | { base64: string };

/** What people fetched has a folder of its own: the cache also holds files that the app runs on. */
const folder = () => new Directory(Paths.cache, 'fetched');

/**
 * Keeps a file in the app's cache and returns its address. One of the same name is replaced. It gets
 * its name once it is whole, so that a half-written one is never taken for it.
 */
export async function saveFile(name: string, content: Content): Promise<string> {
  folder().create({ idempotent: true });
  const part = new File(folder(), `${cacheName(name)}.part`);
  if (content instanceof Uint8Array) part.write(content);
  else part.write(content.base64, { encoding: 'base64' });
  const file = new File(folder(), cacheName(name));
  await part.move(file, { overwrite: true });
  return file.uri;
}

/** A file that was kept earlier, if it is still there: the system may empty the cache. */
export async function findFile(name: string): Promise<{ uri: string; size: number } | null> {
  const file = new File(folder(), cacheName(name));
  return file.exists ? { uri: file.uri, size: file.size } : null;
}

export const readBase64 = (uri: string): Promise<string> => new File(uri).base64();

/** The size of a file of this device in bytes, or 0 where it can't be learned. */
export async function sizeOf(uri: string): Promise<number> {
  try {
    return new File(uri).size || 0;
  } catch {
    return 0;
  }
}

/** Removes a file. One that is gone already, or can't be removed, is no matter to anyone. */
export async function removeFile(uri: string): Promise<void> {
  try {
    new File(uri).delete();
  } catch {
    // The system clears the cache by itself.
  }
}

/** Removes the copies that choosers, the camera and the microphone have made. */
export async function forgetPicked(): Promise<void> {
  for (const name of ['ImagePicker', 'DocumentPicker', 'Audio']) {
    const copies = new Directory(Paths.cache, name);
    if (copies.exists) copies.delete();
  }
}

/** Removes all that was kept. It is for the person who was signed in. */
export async function forgetFiles(): Promise<void> {
  if (folder().exists) folder().delete();
}
