/*
 * Keeps files as blobs behind object URLs, with a map from the sanitised name to the URL and size.
 * An entry and its URL have to go together: a URL that isn't revoked keeps its blob in memory, and
 * a revoked one can't be fetched any more. Reading and measuring fetch the URI itself, without the
 * map.
 */
import type { Content } from './cache-files';
import { cacheName } from './cache-name';

/** In the browser, cached files live in memory until the page is closed. */
const kept = new Map<string, { uri: string; size: number }>();

export async function saveFile(name: string, content: Content): Promise<string> {
  const bytes = content instanceof Uint8Array ? content : decode(content.base64);
  const file = new Blob([bytes as Uint8Array<ArrayBuffer>]);
  const uri = URL.createObjectURL(file);
  // Saving under the same name again makes the former URI unusable, even for those who still hold
  // it.
  const former = kept.get(cacheName(name));
  if (former) URL.revokeObjectURL(former.uri);
  kept.set(cacheName(name), { uri, size: file.size });
  return uri;
}

export async function findFile(name: string): Promise<{ uri: string; size: number } | null> {
  return kept.get(cacheName(name)) ?? null;
}

export async function readBase64(uri: string): Promise<string> {
  const file = await (await fetch(uri)).blob();
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    // The result is a data URL: `data:text/plain;base64,SGk=` becomes `SGk=`.
    reader.onload = () => resolve(String(reader.result).replace(/^[^,]*,/, ''));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}

export async function sizeOf(uri: string): Promise<number> {
  // A URI that can't be fetched, such as a revoked one, counts as 0 bytes.
  const file = await fetch(uri).then(
    (answer) => answer.blob(),
    () => null,
  );
  return file?.size ?? 0;
}

export async function removeFile(uri: string): Promise<void> {
  URL.revokeObjectURL(uri);
  for (const [name, file] of kept) if (file.uri === uri) kept.delete(name);
}

export async function forgetFiles(): Promise<void> {
  for (const { uri } of kept.values()) URL.revokeObjectURL(uri);
  kept.clear();
}

/** Nothing to delete: picked files vanish with the page. */
export const forgetPicked = async (): Promise<void> => undefined;

/**
 * `atob` returns one character for each byte, with codes from 0 to 255.
 */
const decode = (base64: string) => Uint8Array.from(atob(base64), (c) => c.charCodeAt(0));
