import { appendFile } from '@/core/device/file-part';
import type { FilePart } from '@/core/device/files';

/** A file on this device that the user sends in a conversation. */
export type OutgoingFile = { uri: string; name: string; mimeType?: string };

/** The most files that one message can carry. */
export const MAX_ATTACHMENTS = 10;

export const outgoing = ({ uri, name, type }: FilePart): OutgoingFile => ({
  uri,
  name,
  mimeType: type,
});

/** Adds a message's files to its form data, one after the other to keep their order. */
export async function appendAttachments(
  form: FormData,
  field: string,
  files: OutgoingFile[],
): Promise<void> {
  for (const { uri, name, mimeType } of files.slice(0, MAX_ATTACHMENTS)) {
    await appendFile(form, field, { uri, name, type: mimeType || 'application/octet-stream' });
  }
}
