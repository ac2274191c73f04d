import { findFile, removeFile, saveFile } from '@/core/device/cache-files';
import { canShareFiles, shareFile } from '@/core/device/share';

/**
 * Opens the share sheet with a PDF that is given as base64 text. The temporary file is deleted
 * afterwards.
 */
export async function sharePdf(base64: string): Promise<void> {
  if (!(await canShareFiles())) throw new Error('Compartir no está disponible.');
  const name = `estimado-${Date.now()}.pdf`;
  try {
    const uri = await saveFile(name, { base64 });
    await shareFile({ uri, name, type: 'application/pdf' });
  } finally {
    // Delete the temporary PDF even if saving it failed: a partial file remains when the storage is
    // full.
    const left = await findFile(name);
    if (left) await removeFile(left.uri);
  }
}
