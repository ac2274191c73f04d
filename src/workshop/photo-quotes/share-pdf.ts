import { findFile, removeFile, saveFile } from '@/core/device/cache-files';
import { canShareFiles, shareFile } from '@/core/device/share';

/** Hands a PDF, given as base64 text, to the share sheet. Nothing of it stays on the device. */
export async function sharePdf(base64: string): Promise<void> {
  if (!(await canShareFiles())) throw new Error('Compartir no está disponible.');
  const name = `estimado-${Date.now()}.pdf`;
  try {
    const uri = await saveFile(name, { base64 });
    await shareFile({ uri, name, type: 'application/pdf' });
  } finally {
    // Also removes a partial file, left when the storage ran full.
    const left = await findFile(name);
    if (left) await removeFile(left.uri);
  }
}
