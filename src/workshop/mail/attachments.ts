import { path } from '@/core/api/path';
import { API_URL } from '@/core/api/roots';
import { sessionHeaders } from '@/core/api/storage';
import { sizeOf } from '@/core/device/cache-files';
import { pickDocuments } from '@/core/device/documents';
import { download } from '@/core/device/downloads';
import { shareFile } from '@/core/device/share';
import { choosePictures } from '@/core/ui/choose-pictures';

import type { AdjuntoCorreo, Attachment } from './types';

/** `size` is in bytes, or 0 if it is unknown. */
export type PickedAttachment = Attachment & { size: number };

const MB = 1024 * 1024;
const MOST = 5;
const [LARGEST, LARGEST_SUM] = [5 * MB, 6 * MB];

/**
 * Whether the files are within the limits for one message: their number, each size and the total
 * size.
 */
export const fitTogether = (files: { size: number }[]): boolean =>
  files.length <= MOST &&
  files.every(({ size }) => size <= LARGEST) &&
  files.reduce((sum, { size }) => sum + size, 0) <= LARGEST_SUM;

export const sizeText = (bytes: number): string =>
  bytes < MB ? `${Math.max(1, Math.round(bytes / 1024))} KB` : `${(bytes / MB).toFixed(1)} MB`;

/** Lets the user pick attachments. Resolves to an empty list if none were picked. */
export async function pickAttachments(kind: 'pictures' | 'files'): Promise<PickedAttachment[]> {
  const arePictures = kind === 'pictures';
  const picked = arePictures
    ? await choosePictures({ limit: Infinity, quality: 0.8 })
    : await pickDocuments({ multiple: true });
  return Promise.all(
    picked.map(async ({ uri, name, type, size }) => ({
      uri,
      name: name ?? `foto-${Date.now()}.jpg`,
      mimeType: type ?? (arePictures ? 'image/jpeg' : 'application/octet-stream'),
      size: size ?? (await sizeOf(uri)),
    })),
  );
}

/** Downloads an attachment and hands it to another app, unless the user has left meanwhile. */
export async function openAttachment(
  message: number,
  { index, name, mime }: AdjuntoCorreo,
  leaving: AbortSignal,
): Promise<void> {
  const address = API_URL + path`/taller/correo/mensajes/${message}/adjuntos/${index}`;
  const file = `mail-${message}-${index}-${name}`;
  const uri = await download(address, file, await sessionHeaders(), leaving);
  if (!uri) throw new Error('The server did not send the file.');
  if (!leaving.aborted) await shareFile({ uri, name, type: mime }, name);
}
