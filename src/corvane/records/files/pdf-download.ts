import { readBase64 } from '@/core/device/cache-files';
import { download } from '@/core/device/downloads';

/** The name of the cache file for the PDF at a URL. */
export function cacheName(url: string): string {
  let hash = 0;
  for (let i = 0; i < url.length; i++) hash = (Math.imul(hash, 31) + url.charCodeAt(i)) | 0;
  return `pdf-preview-${Math.abs(hash)}.pdf`;
}

const running = new Map<string, Promise<string | null>>();

/**
 * The PDF at a URL as base64, or null if there is none. Concurrent calls for one URL share the
 * download, so that neither reads a half-written file.
 */
export function readPdf(url: string): Promise<string | null> {
  const begun = running.get(url);
  if (begun) return begun;
  const run = download(url, cacheName(url))
    .then((file) => file && readBase64(file))
    .finally(() => running.delete(url));
  running.set(url, run);
  return run;
}
