import { useEffect, useRef, useState } from 'react';

import { carryOut } from '@/core/api/carry-out';
import { UPLOAD } from '@/core/api/client';
import { path } from '@/core/api/path';
import { showAlert } from '@/core/device/dialogs';
import { appendFile } from '@/core/device/file-part';
import type { FilePart } from '@/core/device/files';
import { useInFront } from '@/core/navigation/use-in-front';
import { useDraft } from '@/core/session/use-draft';
import { inThisSpace } from '@/core/spaces/active-workstation';
import type { SmsMessage } from '@/corvane/conversations/customer-threads/sms-message';
import { parseRecipients } from '@/corvane/conversations/mail/email-text';
import { postQuietly } from '@/corvane/kit/data/post-quietly';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { newClientToken } from '@/corvane/kit/messaging/server-copy';

import { hasArrived } from '../post-text';
import type { Me } from './use-me';

export type EmailFields = {
  to: string;
  cc: string;
  bcc: string;
  subject: string;
  files: FilePart[];
  /** Whether the Cc and Bcc fields are shown. */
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

type Options = {
  /** Identifies the thread, for the mail's draft and its sending status. */
  thread: string;
  /** The contact's e-mail address, the default recipient. */
  address: string;
  /** Whether the mail form is open. */
  isOpen: boolean;
  /** Whether the thread's draft, which is the mail's body, has any text. */
  hasBody: boolean;
  me: Me;
  onSent: (entry: SmsMessage) => void;
};

const NOTHING: Partial<EmailFields> = {};

/**
 * Writes and sends mails from a thread. A failed mail keeps its draft, and a retry of the unchanged
 * mail reuses its client token.
 */
export function useEmailSending({ thread, address, isOpen, hasBody, me, onSent }: Options) {
  const { draft, setDraft } = useDraft(`mail in thread ${thread}`, NOTHING);
  const { busy, failed, run } = useJobs<{ mail: string; token: string }>(
    `mail in thread ${thread}`,
    'Mail',
  );
  const fields: EmailFields = {
    to: address,
    cc: '',
    bcc: '',
    subject: '',
    files: [],
    copies: false,
    ...draft,
  };

  const isOpenNow = useRef(false);
  useEffect(() => {
    isOpenNow.current = isOpen;
    return () => void (isOpenNow.current = false);
  }, [isOpen]);

  // Reset "To" to the contact's address once the form is closed and no mail is begun or being sent.
  // If the thread is open twice, only the front screen does so: both share the draft.
  const inFront = useInFront();
  const [isToEdited, setIsToEdited] = useState(false);
  const { cc, bcc, subject, files } = fields;
  const isBegun = isToEdited || hasBody || !!(cc || bcc || subject || files.length);
  const resetsTo = inFront && draft.to !== undefined && !isOpen && !isBegun && !busy;
  useEffect(() => {
    if (resetsTo) setDraft(NOTHING);
  }, [resetsTo, setDraft]);

  const send = (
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
    const to = mail.to.join(', ');
    const written = JSON.stringify([mail, fields.files.map(({ uri }) => uri)]);
    const client_token =
      failed?.content.mail === written ? failed.content.token : `email_${newClientToken()}`;
    const deliver = async () => {
      await postMail({ ...mail, client_token }, fields.files);
      // Keep the recipients for the next mail while the form stays open.
      setDraft(isOpenNow.current ? { to: fields.to } : NOTHING);
      setIsToEdited(false);
      whenSent();
      onSent({
        client_token,
        from: from.address,
        from_name: me.name,
        sender_avatar_url: me.image_path,
        admin: me,
        to,
        subject: mail.subject,
        body,
        channel: 'email',
        type: 'email',
        direction: 'outbound',
        status: 'sent',
        created_at: new Date().toISOString(),
      });
    };
    void run('send', deliver, 'Send failed', {
      content: { mail: written, token: client_token },
      whyNot: () => 'The email could not be sent. Please try again.',
      about: `Mail to ${to}`,
    });
  };

  return {
    fields,
    change: (change: Partial<EmailFields>) => {
      if ('to' in change) setIsToEdited(true);
      setDraft((now) => ({ ...now, ...change }));
    },
    sending: busy,
    send,
  };
}
export type EmailSending = ReturnType<typeof useEmailSending>;

/**
 * Sends a mail. If the request is unconfirmed, looks for the mail in the first recipient's thread.
 */
const postMail = (mail: Mail & { client_token: string }, files: FilePart[]): Promise<void> =>
  carryOut(
    path`admin/twilio/conversations/messages?phone=&email=${mail.to[0]!}`,
    async () => {
      if (!files.length) return postQuietly('admin/gmail/send', mail);
      const form = new FormData();
      const post = inThisSpace(postQuietly);
      for (const field of ['to', 'cc', 'bcc'] as const) {
        for (const address of mail[field]) form.append(`${field}[]`, address);
      }
      for (const field of ['subject', 'body', 'account_type', 'client_token'] as const) {
        form.append(field, mail[field]);
      }
      for (const file of files) await appendFile(form, 'files[]', file);
      return post('admin/gmail/send', form, UPLOAD);
    },
    (now) => hasArrived(now, mail.client_token),
  );
