/*
 * Turns texts and files into chat messages and gives them to the outbox, which keeps them as
 * pending and posts them through `sendMessage`. Both kinds start from `own()`, which adds the
 * sender and a time after the newest server message. The messages in `fromServer` also serve to
 * recognize the server's copy of a pending one. Picked files and recovered photos take the same
 * way through `sendFiles`.
 */
import { showAlert } from '@/core/device/dialogs';
import type { FilePart } from '@/core/device/files';
import {
  MAX_ATTACHMENTS,
  outgoing,
  type OutgoingFile,
} from '@/corvane/kit/messaging/outgoing-file';
import type { ChatMessage } from '@/corvane/kit/messaging/records';
import { serverCopyMatcher } from '@/corvane/kit/messaging/server-copy';
import { useOutbox } from '@/corvane/kit/messaging/use-outbox';
import { isVideo, pickFiles, pickMedia, takePhoto } from '@/corvane/records/files/pick-files';
import { useLostPhoto } from '@/corvane/records/files/use-lost-photo';

import { sendMessage } from './send-message';
import { messageSenderId } from './senders';
import { sendingTime } from './shown-messages';
import { roomId, type Thread } from './thread';

type Kind = 'image' | 'video' | 'file' | 'audio';
type FileSource = keyof typeof PICKERS;

const NOT_SENT = {
  title: 'Send failed',
  words: 'The attachment could not be sent. Please try again.',
};

/** Sends texts and files to a chat. They show at once, before the server has confirmed them. */
export function useSending(thread: Thread, title: string, fromServer: ChatMessage[]) {
  const { me } = thread;
  // With an unknown user no message counts as own, not even one without a sender, where both ids
  // would be null.
  const isOwn = (message: ChatMessage) => me !== null && messageSenderId(message) === me;
  const { send, ...outbox } = useOutbox<ChatMessage>({
    place: roomId(thread),
    title,
    listed: fromServer,
    findCopy: serverCopyMatcher(fromServer, isOwn, 'message'),
    post: (message) => sendMessage(thread, message),
  });
  // A function, so that each send gets its own timestamp. If `me` is null, the spread adds no
  // sender fields at all.
  const own = () => ({
    id: '',
    ...(me !== null && { person_id: me, outgoing_person_id: me }),
    created_at: sendingTime(fromServer),
  });

  // Sends at most `MAX_ATTACHMENTS` files in one message and reports the rest, which are not
  // queued. An empty list does nothing, so a cancelled or refused pick needs no check by the
  // caller.
  const sendFiles = (files: OutgoingFile[], kind: Kind) => {
    if (!files.length) return;
    // Renames the fields to those of a stored attachment; `sendMessage` maps them back for the
    // upload.
    const attachments = files
      .slice(0, MAX_ATTACHMENTS)
      .map(({ uri, name, mimeType }) => ({ url: uri, name_file: name, mime_type: mimeType }));
    send({ ...own(), message_type: kind, attachments }, NOT_SENT);
    // Counted from the full list, not from the shortened `attachments`; otherwise it could never
    // be above zero.
    const left = files.length - MAX_ATTACHMENTS;
    if (left > 0) {
      showAlert(
        `${left} ${left === 1 ? 'file was' : 'files were'} not sent`,
        `One message takes ${MAX_ATTACHMENTS} files. Send the others in another one.`,
      );
    }
  };

  // Recovered photos skip `pickAndSend`, so their kind is fixed here instead of being derived by
  // `kindOf`.
  useLostPhoto(roomId(thread), (files) => sendFiles(files.map(outgoing), 'image'));

  return {
    ...outbox,
    uploading: outbox.pending.some(
      ({ status, message }) => status === 'sending' && !!message.attachments?.length,
    ),
    sendText: (text: string) => send({ ...own(), message: text }),
    sendFiles,
    pickAndSend: async (from: FileSource) => {
      const files = await pick(from);
      sendFiles(files.map(outgoing), kindOf(files, from));
    },
  };
}

/**
 * The source is checked first, so a video picked as a document is still sent as 'file'. Otherwise
 * one video is enough to make a mixed selection 'video'.
 */
const kindOf = (files: FilePart[], from: FileSource): Kind =>
  from === 'document' ? 'file' : files.some(isVideo) ? 'video' : 'image';

/**
 * Lets the user choose files. If they deny the permission, no message is shown: they know that they
 * refused.
 */
async function pick(from: FileSource): Promise<FilePart[]> {
  // Both a refusal and an error end as an empty list, but only the error shows an alert.
  try {
    const picked = await PICKERS[from]();
    return picked === 'denied' ? [] : picked;
  } catch {
    showAlert('Attachment failed', 'Could not attach the selected item.');
    return [];
  }
}

/**
 * `FileSource` is derived from these keys.
 */
const PICKERS = {
  photos: () => pickMedia(),
  camera: takePhoto,
  document: () => pickFiles({ multiple: true }),
};
