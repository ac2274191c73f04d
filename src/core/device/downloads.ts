import { saveFile } from './cache-files';

/**
 * Fetches a file into the cache and returns its address there. Null when the server answers with
 * anything but the file; nothing is kept then. Fails when there is no answer at all.
 */
export async function download(
  address: string,
  name: string,
  headers: Record<string, string> = {},
): Promise<string | null> {
  const answer = await fetch(address, { headers });
  // A café's sign-on page comes in place of any file.
  const isPage = /text\/html/i.test(answer.headers.get('content-type') ?? '');
  if (answer.status !== 200 || (isPage && !/\.html?$/i.test(name))) return null;
  return saveFile(name, new Uint8Array(await answer.arrayBuffer()));
}
