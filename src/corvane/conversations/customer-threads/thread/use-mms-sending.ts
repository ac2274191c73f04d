/*
 * Lets the user pick photos, a camera shot or documents and posts them with a text as one
 * multipart form. A pick gets its client token and goes to `send`, which uploads through
 * `upload.run`. An accepted answer yields a list entry for `onSent` and then runs `whenSent`; a
 * failed request offers a retry, and a refusal only an alert.
 */
import { UPLOAD } from '@/core/api/client';
import { showAlert } from '@/core/device/dialogs';
import { appendFile } from '@/core/device/file-part';
import type { FilePart } from '@/core/device/files';
import { isScheduledSend } from '@/corvane/conversations/customer-threads/api';
import type { SmsMessage } from '@/corvane/conversations/customer-threads/sms-message';
import { postQuietly } from '@/corvane/kit/data/post-quietly';
import { newClientToken } from '@/corvane/kit/messaging/server-copy';
import { useInTurn } from '@/corvane/kit/messaging/use-in-turn';
import type { SmsSendReply } from '@/corvane/live/phone/api';
import { pickFiles, pickMedia, takePhoto } from '@/corvane/records/files/pick-files';

import type { Me } from './use-me';

const MOST_PHOTOS = 10;

const PICKERS = {
  photos: () => pickMedia({ videos: false, limit: MOST_PHOTOS }),
  camera: takePhoto,
  document: () => pickFiles({ multiple: true }),
};
export type FileSource = keyof typeof PICKERS;

const DENIED = {
  photos: 'Allow photo access to send images.',
  camera: 'Allow camera access to take a photo.',
  document: '',
};

type Mms = { to: string; from: string; body: string; files: FilePart[]; client_token: string };

/** Sends files with a text, which are listed once the server has them. */
export function useMmsSending(me: Me, onSent: (entry: SmsMessage) => void) {
  const upload = useInTurn();

  /** Sent again, it goes out under the same token, or a lost answer would make two of one. */
  const send = (mms: Mms, whenSent: () => void): Promise<unknown> =>
    upload.run(async () => {
      let reply: SmsSendReply | undefined;
      try {
        reply = await post(mms, me.id);
      } catch {
        // Returning here skips `onSent` and `whenSent`, so nothing is listed. The retry passes the
        // same `mms` object and callback.
        return showAlert('Send failed', 'The attachment could not be sent. Please try again.', [
          { text: 'OK', style: 'cancel' },
          { text: 'Try again', onPress: () => void send(mms, whenSent) },
        ]);
      }
      // `{ success: false, data: {} }` is refused, because `data` counts only when `success` is
      // null or undefined. An empty answer is refused too.
      if (!isAccepted(reply)) return showAlert('Not sent', 'The attachment could not be sent.');

      const { files, ...text } = mms;
      const scheduled = isScheduledSend(reply);
      // The entry carries the number of files, not the files themselves. If the answer has no id,
      // the current time in milliseconds serves as one.
      onSent({
        ...text,
        id: reply.id ?? Date.now(),
        direction: 'outbound',
        status: scheduled ? 'scheduled' : 'queued',
        num_media: files.length,
        created_at: new Date().toISOString(),
        admin: me,
      });
      whenSent();
      if (scheduled) {
        showAlert(
          'Scheduled, not sent',
          reply.message ||
            'Outside the legal texting window — this attachment is scheduled and has not been sent yet.',
        );
      }
    });

  const pickAndSend = async (
    source: FileSource,
    text: Pick<Mms, 'to' | 'from' | 'body'>,
    whenSent: () => void,
  ) => {
    try {
      const files = await PICKERS[source]();
      if (files === 'denied') return showAlert('Permission needed', DENIED[source]);
      // An empty pick ends silently, before a token is made.
      if (!files.length) return;
      await send({ ...text, files, client_token: `mms_${newClientToken()}` }, whenSent);
    } catch {
      // A failed upload doesn't reach this alert, since `send` catches it and shows its own.
      showAlert('Attachment failed', 'Could not attach the selected item.');
    }
  };
  return { uploading: upload.busy, pickAndSend };
}

/** An answer that says "no" counts as one, whatever else is in it. */
const isAccepted = (reply: SmsSendReply | undefined): reply is SmsSendReply =>
  !!(reply?.success ?? reply?.data);

async function post(
  { to, from, body, files, client_token }: Mms,
  person: number | string | undefined,
): Promise<SmsSendReply> {
  const form = new FormData();
  form.append('to', to);
  form.append('from', from);
  form.append('client_token', client_token);
  // Left out when unknown, since `String(undefined)` would send the word "undefined".
  if (person !== undefined) form.append('person_admin_id', String(person));
  if (body) form.append('body', body);
  // Awaiting one file at a time keeps their order and completes the form before it is posted.
  for (const file of files) await appendFile(form, 'files[]', file);
  return (await postQuietly('admin/twilio/sms/send', form, UPLOAD)).data;
}
