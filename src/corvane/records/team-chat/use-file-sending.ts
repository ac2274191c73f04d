/*
 * Uploads picked or recorded files as one chat message and refetches the thread afterwards,
 * without showing a pending message in the meantime. `pickAndSend` gets the files from a picker
 * and hands them to `sendFiles`, which runs the post through `useInTurn`. Failures are caught
 * inside that run and shown in an alert, whose retry enters `sendFiles` again with the same files
 * and token.
 */
import { UPLOAD } from '@/core/api/client';
import { apiError, mayBeDone } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import type { FilePart } from '@/core/device/files';
import { postQuietly } from '@/corvane/kit/data/post-quietly';
import {
  appendAttachments,
  MAX_ATTACHMENTS,
  outgoing,
  type OutgoingFile,
} from '@/corvane/kit/messaging/outgoing-file';
import { newClientToken } from '@/corvane/kit/messaging/server-copy';
import { useInTurn } from '@/corvane/kit/messaging/use-in-turn';
import { isVideo, pickFiles, pickMedia, takePhoto } from '@/corvane/records/files/pick-files';

import { appendTarget, rereadThread, SEND_PATH, type Thread } from './thread';

type Kind = 'image' | 'video' | 'file' | 'audio';
type FileSource = keyof typeof PICKERS;

/** Sends files, which are listed once the server has them. */
export function useFileSending(thread: Thread, onSent?: () => void) {
  const upload = useInTurn();

  // Throws if appending or posting fails; the caller decides what to tell the user.
  const post = async (files: OutgoingFile[], kind: Kind, token: string) => {
    const form = new FormData();
    form.append('message', '');
    form.append('client_token', token);
    form.append('message_type', kind);
    appendTarget(form, thread);
    await appendAttachments(form, 'attachments[]', files);
    await postQuietly(SEND_PATH, form, UPLOAD);
  };

  // `sentAs` is passed only by the retry. Without it, the call counts as a new message and gets a
  // new token.
  const sendFiles = (files: OutgoingFile[], kind: Kind, sentAs?: string) => {
    // An empty list is normal here: it is what `pick` returns after a refusal or an error.
    if (!thread.id || !files.length) return;
    // Created outside the run, so that the first attempt and its retries carry the same token.
    const token = sentAs ?? `tmp_${newClientToken()}`;
    void upload.run(async () => {
      try {
        await post(files, kind, token);
      } catch (failure) {
        // It may be there all the same.
        if (mayBeDone(failure)) void rereadThread(thread);
        showAlert(
          'Send failed',
          apiError(failure, 'The attachment could not be sent. Please try again.'),
          [
            // A voice note exists nowhere else: no way back may lose it unsaid.
            kind === 'audio'
              ? { text: 'Discard', style: 'destructive' }
              : { text: 'OK', style: 'cancel' },
            { text: 'Try again', onPress: () => sendFiles(files, kind, token) },
          ],
        );
        // Skips the steps for a successful send, so `onSent` isn't called until an attempt
        // succeeds.
        return;
      }
      void rereadThread(thread);
      onSent?.();
      // Zero or negative while the files fit into one message; two files above the limit give 2
      // and the plural wording.
      const left = files.length - MAX_ATTACHMENTS;
      if (left > 0) {
        showAlert(
          `${left} ${left === 1 ? 'file was' : 'files were'} not sent`,
          `One message takes ${MAX_ATTACHMENTS} files. Send the others in another one.`,
        );
      }
    });
  };

  const pickAndSend = async (from: FileSource) => {
    const files = await pick(from);
    sendFiles(files.map(outgoing), kindOf(files, from));
  };

  return { uploading: upload.busy, sendFiles, pickAndSend };
}

/**
 * A single video among several photos makes the whole message a 'video'. Documents are always
 * 'file', even if one of them is a video. 'audio' is never chosen here, so it has to come from a
 * caller of `sendFiles`.
 */
const kindOf = (files: FilePart[], from: FileSource): Kind =>
  from === 'document' ? 'file' : files.some(isVideo) ? 'video' : 'image';

/** Who refuses the permission knows it: nothing is said, and nothing sent. */
async function pick(from: FileSource): Promise<FilePart[]> {
  // The await has to stay inside the `try`, or a picker's rejected promise would escape the
  // `catch`.
  try {
    const picked = await PICKERS[from]();
    return picked === 'denied' ? [] : picked;
  } catch {
    showAlert('Attachment failed', 'Could not attach the selected item.');
    return [];
  }
}

/**
 * The keys are the values of `FileSource`, so a new entry becomes a valid source for `pickAndSend`
 * by itself.
 */
const PICKERS = {
  photos: () => pickMedia(),
  camera: takePhoto,
  document: () => pickFiles({ multiple: true }),
};
