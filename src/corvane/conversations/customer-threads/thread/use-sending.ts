import { showAlert } from '@/core/device/dialogs';
import type { FilePart } from '@/core/device/files';
import { isScheduledSend } from '@/corvane/conversations/customer-threads/api';
import type { SmsMessage } from '@/corvane/conversations/customer-threads/sms-message';
import { normalizePhone } from '@/corvane/kit/format/phone-numbers';
import { isReconcilable } from '@/corvane/kit/messaging/pending-send';
import { serverCopyMatcher } from '@/corvane/kit/messaging/server-copy';
import { useOutbox } from '@/corvane/kit/messaging/use-outbox';
import type { SmsSendReply } from '@/corvane/live/phone/api';
import { describeSendFailure, isLegalBlock } from '@/corvane/live/phone/send-failure';
import { pickFiles, pickMedia, takePhoto } from '@/corvane/records/files/pick-files';
import { useLostPhoto } from '@/corvane/records/files/use-lost-photo';

import { postText } from '../post-text';
import type { Me } from './use-me';

const MOST_PHOTOS = 10;

const PICKERS = {
  photos: () => pickMedia({ videos: false, limit: MOST_PHOTOS }),
  camera: takePhoto,
  document: () => pickFiles({ multiple: true }),
};
type FileSource = keyof typeof PICKERS;

const DENIED = {
  photos: 'Allow photo access to send images.',
  camera: 'Allow camera access to take a photo.',
  document: '',
};

const SCHEDULED_ATTACHMENT =
  'Outside the legal texting window — this attachment is scheduled and has not been sent yet.';

const isSent = ({ direction }: SmsMessage) => !!direction?.toLowerCase().includes('out');

const mapError = (failure: unknown) => ({
  message: describeSendFailure(failure),
  retryable: !isLegalBlock(failure),
});
const mapSuccess = (reply: SmsSendReply) => ({
  scheduled: isScheduledSend(reply),
  note: reply.message,
  scheduledFor: reply.scheduled_for,
});

type Options = {
  me: Me;
  /** Identifies the thread of a contact without a phone number. */
  thread: string;
  /** The contact's name, or their number. */
  title: string;
  /** The contact's phone number, and the company phone number to send from. */
  numbers: { to: string; from: string };
  fromServer: SmsMessage[];
  onSent: () => void;
};

/** Sends texts to a contact, with or without files, and shows them optimistically. */
export function useSending({ me, title, thread, numbers, fromServer, onSent }: Options) {
  const { to, from } = numbers;
  const place = `texts to ${normalizePhone(to) || thread}`;
  const outbox = useOutbox<SmsMessage, SmsSendReply>({
    mapError,
    mapSuccess,
    title,
    place,
    listed: fromServer,
    findCopy: serverCopyMatcher(fromServer, isSent, 'body'),
    post: async (text) => {
      const reply = await postText(text, me.id);
      onSent();
      if (text.num_media && isScheduledSend(reply)) {
        showAlert('Scheduled, not sent', reply.message || SCHEDULED_ATTACHMENT);
      }
      return reply;
    },
  });

  const sendText = (body: string, files: FilePart[] = []) =>
    outbox.send(
      {
        ...numbers,
        body,
        direction: 'outbound',
        status: 'sending',
        created_at: new Date().toISOString(),
        admin: me,
        num_media: files.length,
        attachments: files.map(({ uri, name, type }) => ({ file: uri, name, mime_type: type })),
      },
      files.length ? { title: 'Send failed' } : undefined,
    );
  useLostPhoto(place, (files) => sendText('', files));

  return {
    // Unsent texts show under every company number; sent and scheduled ones only under their own.
    pending: outbox.pending.filter(
      ({ status, message }) =>
        !isReconcilable({ status }) || message.channel === 'email' || message.from === from,
    ),
    lastSentTmpId: outbox.lastSentTmpId,
    uploading: outbox.pending.some(
      ({ status, message }) => status === 'sending' && !!message.num_media,
    ),
    sendText,
    /** Resends a text from the currently selected company number. */
    retry: (text: SmsMessage) => {
      if (text.from === from) return outbox.retry(text);
      outbox.drop(String(text.id));
      outbox.send({ ...text, from });
    },
    drop: outbox.drop,
    /** Lets the user pick files, and sends them with the draft that `takeText` returns. */
    pickAndSend: async (source: FileSource, takeText: () => string) => {
      try {
        const files = await PICKERS[source]();
        if (files === 'denied') return showAlert('Permission needed', DENIED[source]);
        if (files.length) sendText(takeText(), files);
      } catch {
        showAlert('Attachment failed', 'Could not attach the selected item.');
      }
    },
    /** Shows a sent mail in the thread until the server lists it. */
    add: outbox.add,
  };
}
