import { Directory, File, Paths } from 'expo-file-system';

import { cacheName } from './cache-name';

export type Content = Uint8Array | { base64: string };

/**
 * Downloads have their own folder, since the cache directory also holds files that the app needs.
 */
const folder = () => new Directory(Paths.cache, 'fetched');

/**
 * Writes a file to the cache, replacing one of the same name, and returns its URI. The file is
 * renamed only when complete, so that a partial one is never used.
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

/** Looks up a cached file. Null if it is gone: the system may clear the cache. */
export async function findFile(name: string): Promise<{ uri: string; size: number } | null> {
  const file = new File(folder(), cacheName(name));
  return file.exists ? { uri: file.uri, size: file.size } : null;
}

export const readBase64 = (uri: string): Promise<string> => new File(uri).base64();

/** The size of a local file in bytes, or 0 if unknown. */
export async function sizeOf(uri: string): Promise<number> {
  try {
    return new File(uri).size || 0;
  } catch {
    return 0;
  }
}

/** Deletes a file, ignoring errors. */
export async function removeFile(uri: string): Promise<void> {
  try {
    new File(uri).delete();
  } catch {
    // A file that can't be deleted does no harm: the system clears the cache by itself.
  }
}

/** Deletes the temporary copies made by the pickers, the camera and the audio recorder. */
export async function forgetPicked(): Promise<void> {
  for (const name of ['ImagePicker', 'DocumentPicker', 'Audio']) {
    const copies = new Directory(Paths.cache, name);
    if (copies.exists) copies.delete();
  }
}

/** Deletes all cached downloads, which belong to the user who was signed in. */
export async function forgetFiles(): Promise<void> {
  if (folder().exists) folder().delete();
}
