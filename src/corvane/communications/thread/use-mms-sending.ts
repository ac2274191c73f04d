/*
 * Sends picked files, with an optional text, through the SMS endpoint and lists them in the thread
 * once the server accepted them. pickAndSend opens the picker, then runs send inside the
 * useOneAtATime runner; send posts the form, judges the reply and passes an entry to onSent. The
 * reply may also mean that the message was scheduled for later, which counts as accepted but is
 * told to the user. The caller's whenSent runs after an accepted send.
 */
import { api, UPLOAD } from '@/core/api/client';
import { showAlert } from '@/core/device/dialogs';
import { appendFile } from '@/core/device/file-part';
import type { FilePart } from '@/core/device/files';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { pickFiles, pickMedia, takePhoto } from '@/corvane/files/pick-files';
import { newClientToken } from '@/corvane/messaging/server-copy';

import { isScheduledSend, type SmsSendReply } from '../api';
import type { SmsMessage } from '../sms-message';
import type { Sender } from './sender';

/**
 * Applies to the photo library: of 12 picked photos the first 10 are sent.
 */
const MOST_PHOTOS = 10;

/**
 * 'denied' is passed on rather than turned into an empty list, so pickAndSend can tell a refusal,
 * which gets an alert, from a pick that was called off, which ends silently.
 */
const PICKERS = {
  photos: async () => {
    const picked = await pickMedia({ videos: false });
    return picked === 'denied' ? picked : picked.slice(0, MOST_PHOTOS);
  },
  camera: async () => {
    const photo = await takePhoto();
    return photo === 'denied' ? photo : photo ? [photo] : [];
  },
  document: () => pickFiles({ multiple: true }),
};
export type FileSource = keyof typeof PICKERS;

/**
 * Keyed like PICKERS, because pickAndSend looks up the text by the same source.
 */
const DENIED = {
  photos: 'Allow photo access to send images.',
  camera: 'Allow camera access to take a photo.',
  document: '',
};

type Text = { to: string; from: string; body: string };

/** Sends files with a text, which are listed once the server has them. */
export function useMmsSending(me: Sender, onSent: (entry: SmsMessage) => void) {
  const upload = useOneAtATime();

  /** Resolves to whether the server has them. */
  const send = async (files: FilePart[], text: Text): Promise<boolean> => {
    const client_token = `mms_${newClientToken()}`;
    let reply: SmsSendReply | undefined;
    try {
      // Any error from building or posting the form ends in the catch below, so pickAndSend's own
      // alert does not follow this one.
      reply = await post(files, text, client_token, me.id);
    } catch {
      showAlert('Send failed', 'The attachment could not be sent. Please try again.');
      return false;
    }
    // A request can succeed and still carry a refusal. With success false and data present, ??
    // keeps the false and the send is refused; when success is missing, data decides.
    if (!isAccepted(reply)) {
      showAlert('Not sent', 'The attachment could not be sent.');
      return false;
    }
    const scheduled = isScheduledSend(reply);
    // Listed before the scheduling alert. The current time serves as id if the reply has none, and
    // num_media tells the thread how many files belong to the entry.
    onSent({
      ...text,
      id: reply.id ?? Date.now(),
      client_token,
      direction: 'outbound',
      status: scheduled ? 'scheduled' : 'queued',
      num_media: files.length,
      created_at: new Date().toISOString(),
      admin: me,
    });
    if (scheduled) {
      showAlert(
        'Scheduled, not sent',
        reply.message ||
          'Outside the legal texting window — this attachment is scheduled and has not been sent yet.',
      );
    }
    // True for a scheduled message as well: the server has it, so the caller may clear its text.
    return true;
  };

  const pickAndSend = async (source: FileSource, text: Text, whenSent: () => void) => {
    // Checked before the picker opens, so nobody chooses files while an upload is still running.
    if (upload.busy) return;
    try {
      const files = await PICKERS[source]();
      if (files === 'denied') return showAlert('Permission needed', DENIED[source]);
      if (!files.length) return;
      await upload.run(async () => {
        if (await send(files, text)) whenSent();
      });
    } catch {
      showAlert('Attachment failed', 'Could not attach the selected item.');
    }
  };
  return { uploading: upload.busy, pickAndSend };
}

/** An answer that says "no" counts as one, whatever else is in it. */
const isAccepted = (reply: SmsSendReply | undefined): reply is SmsSendReply =>
  !!(reply?.success ?? reply?.data);

/**
 * The person and the body are left out when there is none, instead of being sent as "undefined" or
 * an empty field.
 */
async function post(
  files: FilePart[],
  { to, from, body }: Text,
  token: string,
  person: number | string | undefined,
): Promise<SmsSendReply> {
  const form = new FormData();
  form.append('to', to);
  form.append('from', from);
  form.append('client_token', token);
  if (person !== undefined) form.append('person_admin_id', String(person));
  if (body) form.append('body', body);
  for (const file of files) await appendFile(form, 'files[]', file);
  return (await api.post('admin/twilio/sms/send', form, UPLOAD)).data;
}
