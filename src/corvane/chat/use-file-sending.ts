/*
 * Picks photos, videos or documents and posts them to a chat thread as one multipart message. A
 * pick becomes outgoing files plus a kind, and sendFiles hands both to post inside a single
 * useOneAtATime runner, whose busy flag the screen gets as uploading. Nothing is listed early:
 * after a successful post the caller's reload brings the message in. Voice notes or other ready
 * files can enter directly through sendFiles.
 */
import { api, UPLOAD } from '@/core/api/client';
import { apiError } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { isVideo, pickFiles, pickMedia, takePhoto } from '@/corvane/files/pick-files';
import {
  appendAttachments,
  MAX_ATTACHMENTS,
  outgoing,
  type OutgoingFile,
} from '@/corvane/messaging/outgoing-file';
import { newClientToken } from '@/corvane/messaging/server-copy';

import { appendTarget, SEND_PATH, type Thread } from './thread';

type Kind = 'image' | 'video' | 'file' | 'audio';
type FileSource = keyof typeof PICKERS;

/** Sends files, which are listed once the server has them. */
export function useFileSending(thread: Thread, reload: () => void) {
  const upload = useOneAtATime();

  const post = async (files: OutgoingFile[], kind: Kind, token: string) => {
    const form = new FormData();
    form.append('message', '');
    form.append('client_token', token);
    form.append('message_type', kind);
    appendTarget(form, thread);
    await appendAttachments(form, 'attachments[]', files);
    await api.post(SEND_PATH, form, UPLOAD);
  };

  // The default token is made once per message. "Try again" passes it back in, so the server sees
  // the same client_token on each attempt.
  const sendFiles = (files: OutgoingFile[], kind: Kind, token = `tmp_${newClientToken()}`) => {
    // A refused permission or a closed camera arrives here as an empty list and ends without a
    // message.
    if (!thread.id || !files.length) return;
    void upload.run(async () => {
      try {
        await post(files, kind, token);
      } catch (failure) {
        // A voice note exists nowhere else.
        showAlert(
          'Send failed',
          apiError(failure, 'The attachment could not be sent. Please try again.'),
          [
            { text: 'OK', style: 'cancel' },
            { text: 'Try again', onPress: () => sendFiles(files, kind, token) },
          ],
        );
        // Leaves before the reload and the count below, which are meant for a message that went
        // out.
        return;
      }
      reload();
      // With two files more than MAX_ATTACHMENTS, left is 2 and the title reads "2 files were not
      // sent"; at or below the limit nothing is shown.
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
    try {
      const files = await PICKERS[from]();
      // One video among the picked media makes the whole message a video, while documents go as
      // 'file' whatever they contain.
      const kind = from === 'document' ? 'file' : files.some(isVideo) ? 'video' : 'image';
      sendFiles(files.map(outgoing), kind);
    } catch {
      showAlert('Attachment failed', 'Could not attach the selected item.');
    }
  };

  return { uploading: upload.busy, sendFiles, pickAndSend };
}

/** Who refuses the permission knows it: nothing is said, and nothing sent. */
const PICKERS = {
  photos: async () => {
    const picked = await pickMedia();
    return picked === 'denied' ? [] : picked;
  },
  camera: async () => {
    const photo = await takePhoto();
    return photo && photo !== 'denied' ? [photo] : [];
  },
  document: () => pickFiles({ multiple: true }),
};
