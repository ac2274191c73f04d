import { AxiosError } from 'axios';

import { saveFile } from './cache-files';

/** Long enough for a large file on a slow line. A line that has died would keep one waiting for ever. */
const LONGEST_MS = 120_000;

/**
 * Fetches a file into the cache and returns its address there. Null when the server answers with
 * anything but the file; nothing is kept then. Fails like a request when there is no answer at all, or
 * when `leaving` says that nobody waits for it any more.
 */
export async function download(
  address: string,
  name: string,
  headers: Record<string, string> = {},
  leaving?: AbortSignal,
): Promise<string | null> {
  const stop = new AbortController();
  const end = () => stop.abort();
  const timer = setTimeout(end, LONGEST_MS);
  leaving?.addEventListener('abort', end);
  try {
    const answer = await fetch(address, { headers, signal: stop.signal });
    // A café's sign-on page comes in place of any file.
    const isPage = /text\/html/i.test(answer.headers.get('content-type') ?? '');
    if (answer.status !== 200 || (isPage && !/\.html?$/i.test(name))) return null;
    const content = new Uint8Array(await answer.arrayBuffer());
    return await saveFile(name, content);
  } catch {
    throw new AxiosError('Network Error', AxiosError.ERR_NETWORK);
  } finally {
    clearTimeout(timer);
    leaving?.removeEventListener('abort', end);
  }
}
