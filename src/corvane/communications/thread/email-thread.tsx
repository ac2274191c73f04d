/*
 * Connects the mail form of a thread to its drafts and to the sending hook. The body belongs to
 * the parent, because other channels share it, while recipients, subject and files live in a draft
 * kept per address. Sending checks the text and the mail connection first, and clears both drafts
 * after a success, so a failed mail stays as it was written.
 */
import { type ReactNode } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { useDraft } from '@/core/session/use-draft';
import { useEmailConnection } from '@/corvane/email/use-email-connection';
import { useAuth } from '@/corvane/session/use-auth';

import type { SmsMessage } from '../sms-message';
import { EmailSheet } from './email-sheet';
import type { Sender } from './sender';
import { useEmailSending, type EmailFields } from './use-email-sending';

type Props = {
  /** The contact's. */
  address: string;
  /** It is the thread's one draft, whichever way it goes out in the end. */
  body: string;
  onChangeBody: (text: string) => void;
  me: Sender;
  onSent: (entry: SmsMessage) => void;
  onClose: () => void;
  channels: ReactNode;
};

/**
 * One constant object, so the draft's default is the same reference on each render.
 */
const NOTHING: Partial<EmailFields> = {};

/** Writes a mail to the contact of a thread, in which it shows once it is sent. */
export function EmailThread(props: Props) {
  const { address, body, onChangeBody, me, onSent, onClose, channels } = props;
  const { user } = useAuth();
  const connection = useEmailConnection();
  // The connected personal address comes first, then the user's own, then an empty text.
  const from = connection.personalEmail ?? user?.email ?? '';
  const draft = useDraft<Partial<EmailFields>>(`mail to ${address}`, NOTHING);
  // The draft holds just the fields that were changed and is spread last, so an edited "to" wins
  // over the contact's address and untouched fields keep their defaults.
  const fields = { to: address, cc: '', bcc: '', subject: '', files: [], ...draft.draft };
  const mail = useEmailSending(me, onSent);

  const send = async () => {
    const text = body.trim();
    if (!text) return;
    if (connection.mustConnect) {
      return showAlert(
        'Connect your email',
        'You need a personal email connected before sending emails.',
      );
    }
    const sent = await mail.send(fields, text, {
      address: from,
      isPersonal: connection.hasPersonalEmail,
    });
    if (!sent) return;
    // Replaces the whole draft: cc, bcc, subject and files fall back to empty, while the
    // recipients used last remain.
    draft.setDraft({ to: fields.to });
    onChangeBody('');
  };

  return (
    <EmailSheet
      connection={connection}
      from={from}
      fields={fields}
      onChange={(change) => draft.setDraft((now) => ({ ...now, ...change }))}
      body={body}
      onChangeBody={onChangeBody}
      sending={mail.sending}
      onSend={send}
      onClose={onClose}
      channels={channels}
    />
  );
}
