import { AxiosError } from 'axios';

import { saveFile } from './cache-files';

/** Download timeout, in ms. Long enough for a large file on a slow connection. */
const LONGEST_MS = 120_000;

/**
 * Downloads a file into the cache and returns its URI. Null if the response isn't the file. Throws
 * a network error if there is no response, or if `leaving` aborts the download.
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
    // A Wi-Fi sign-on page answers every request with HTML.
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
