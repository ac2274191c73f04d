import { UPLOAD } from '@/core/api/client';
import { showAlert } from '@/core/device/dialogs';
import { appendFile } from '@/core/device/file-part';
import type { FilePart } from '@/core/device/files';
import { useDraft } from '@/core/session/use-draft';
import type { SmsMessage } from '@/corvane/conversations/customer-threads/sms-message';
import { parseRecipients } from '@/corvane/conversations/mail/email-text';
import { postQuietly } from '@/corvane/kit/data/post-quietly';
import { newClientToken } from '@/corvane/kit/messaging/server-copy';

import type { Me } from './use-me';

export type EmailFields = {
  to: string;
  cc: string;
  bcc: string;
  subject: string;
  files: FilePart[];
  /** Cc and Bcc are there to fill in. */
  copies: boolean;
};

type Mail = {
  to: string[];
  cc: string[];
  bcc: string[];
  subject: string;
  body: string;
  account_type: 'personal' | 'workstation';
};

type Kept = Partial<EmailFields> & {
  /** What was sent last and may have arrived, although nobody said so. */
  unsure?: { mail: string; token: string };
};

const NOTHING: Kept = {};

/**
 * Writes and sends mails from a thread. One that failed stays as it was written, and goes out again
 * under the same token, as long as it is the same mail.
 */
export function useEmailSending(
  thread: string,
  address: string,
  me: Me,
  onSent: (entry: SmsMessage) => void,
) {
  const draft = useDraft(`mail in thread ${thread}`, NOTHING);
  const { unsure, ...written } = draft.draft;
  const fields: EmailFields = {
    to: address,
    cc: '',
    bcc: '',
    subject: '',
    files: [],
    copies: false,
    ...written,
  };

  const send = async (
    body: string,
    from: { address: string; isPersonal: boolean },
    whenSent: () => void,
  ) => {
    const mail: Mail = {
      to: parseRecipients(fields.to),
      cc: parseRecipients(fields.cc),
      bcc: parseRecipients(fields.bcc),
      subject: fields.subject.trim() || '(No Subject)',
      body,
      account_type: from.isPersonal ? 'personal' : 'workstation',
    };
    if (!mail.to.length) {
      return showAlert('No recipient', 'Enter at least one email address in “To”.');
    }
    const content = JSON.stringify([mail, fields.files.map(({ uri }) => uri)]);
    const client_token = unsure?.mail === content ? unsure.token : `email_${newClientToken()}`;
    draft.setDraft((now) => ({ ...now, unsure: { mail: content, token: client_token } }));
    const failure = await draft.send(async () => {
      await post({ ...mail, client_token }, fields.files);
      whenSent();
      onSent({
        id: Date.now(),
        client_token,
        from: from.address,
        from_name: me.name,
        sender_avatar_url: me.image_path,
        admin: me,
        to: mail.to.join(', '),
        subject: mail.subject,
        body,
        channel: 'email',
        type: 'email',
        direction: 'outbound',
        status: 'sent',
        created_at: new Date().toISOString(),
      });
    });
    if (failure) {
      return showAlert('Send failed', 'The email could not be sent. Please try again.');
    }
    // The next one goes to the same people, as long as the form stays open.
    draft.setDraft({ to: fields.to });
  };

  return {
    fields,
    change: (change: Partial<EmailFields>) => draft.setDraft((now) => ({ ...now, ...change })),
    sending: draft.sending,
    send,
    /** A mail begins with the thread's contact, but one that failed stays addressed as it was. */
    leave: () => {
      if (!draft.failure) draft.setDraft(({ to: _, ...now }) => now);
    },
  };
}
export type EmailSending = ReturnType<typeof useEmailSending>;

async function post(mail: Mail & { client_token: string }, files: FilePart[]) {
  if (!files.length) return postQuietly('admin/gmail/send', mail);
  const form = new FormData();
  for (const field of ['to', 'cc', 'bcc'] as const) {
    for (const address of mail[field]) form.append(`${field}[]`, address);
  }
  for (const field of ['subject', 'body', 'account_type', 'client_token'] as const) {
    form.append(field, mail[field]);
  }
  for (const file of files) await appendFile(form, 'files[]', file);
  return postQuietly('admin/gmail/send', form, UPLOAD);
}
