import { appendFile } from '@/core/device/file-part';
import type { FilePart } from '@/core/device/files';

/** A file of this device on its way into a conversation. */
export type OutgoingFile = { uri: string; name: string; mimeType?: string };

/** The most files that one message can carry. */
export const MAX_ATTACHMENTS = 10;

export const outgoing = ({ uri, name, type }: FilePart): OutgoingFile => ({
  uri,
  name,
  mimeType: type,
});

/** Adds the files of one message to its form, one after the other so that they keep their order. */
export async function appendAttachments(
  form: FormData,
  field: string,
  files: OutgoingFile[],
): Promise<void> {
  for (const { uri, name, mimeType } of files.slice(0, MAX_ATTACHMENTS)) {
    await appendFile(form, field, { uri, name, type: mimeType || 'application/octet-stream' });
  }
}
