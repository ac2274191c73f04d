/*
 * Validates a mail, posts it and reports it to the thread as a ready-made outbound entry. The
 * posting runs inside useOneAtATime, and the outcome comes back to the caller as a boolean. A
 * client token kept in state links attempts: it survives a failure and is dropped after a success
 * or by begin. Failures are shown here, so callers need no error handling of their own for a
 * refused post.
 */
import { useState } from 'react';

import { api, UPLOAD } from '@/core/api/client';
import { showAlert } from '@/core/device/dialogs';
import { appendFile } from '@/core/device/file-part';
import type { FilePart } from '@/core/device/files';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { parseRecipients } from '@/corvane/email/email-text';
import { newClientToken } from '@/corvane/messaging/server-copy';

import type { SmsMessage } from '../sms-message';
import type { Sender } from './sender';

export type EmailFields = {
  to: string;
  cc: string;
  bcc: string;
  subject: string;
  files: FilePart[];
};

type Mail = {
  to: string[];
  cc: string[];
  bcc: string[];
  subject: string;
  body: string;
  account_type: 'personal' | 'workstation';
  client_token: string;
};

/** Sends mails from a thread. One that failed goes out again under the same token. */
export function useEmailSending(me: Sender, onSent: (entry: SmsMessage) => void) {
  const { busy, run } = useOneAtATime();
  // Null means that the next send starts a new mail and makes its own token.
  const [token, setToken] = useState<string | null>(null);

  /** Resolves to whether it was sent. */
  const send = async (
    fields: EmailFields,
    body: string,
    from: { address: string; isPersonal: boolean },
  ): Promise<boolean> => {
    // Checked before the runner starts, so a mail without recipients neither takes a token nor
    // blocks another send.
    const to = parseRecipients(fields.to);
    if (!to.length) {
      showAlert('No recipient', 'Enter at least one email address in “To”.');
      return false;
    }
    // Set from inside the callback and turned true after the post alone; it stays false when the
    // post fails.
    let sent = false;
    await run(async () => {
      const client_token = token ?? `email_${newClientToken()}`;
      // Stored before the post, so that it is still there for the next attempt if this one fails.
      setToken(client_token);
      const mail: Mail = {
        to,
        cc: parseRecipients(fields.cc),
        bcc: parseRecipients(fields.bcc),
        subject: fields.subject.trim() || '(No Subject)',
        body,
        account_type: from.isPersonal ? 'personal' : 'workstation',
        client_token,
      };
      try {
        await post(mail, fields.files);
      } catch {
        return showAlert('Send failed', 'The email could not be sent. Please try again.');
      }
      sent = true;
      setToken(null);
      // Built from what was sent, not from the server's answer. The id is the current time in
      // milliseconds, and client_token is the value that the server was given too.
      onSent({
        id: Date.now(),
        client_token,
        from: from.address,
        from_name: me.name,
        sender_avatar_url: me.image_path,
        admin: me,
        to: to.join(', '),
        subject: mail.subject,
        body,
        channel: 'email',
        type: 'email',
        direction: 'outbound',
        status: 'sent',
        created_at: new Date().toISOString(),
      });
    });
    return sent;
  };

  return {
    sending: busy,
    send,
    /** What is written next is another mail. */ begin: () => setToken(null),
  };
}

/**
 * Without files the mail goes as JSON, with the recipients as arrays. With files it has to be a
 * multipart form, to the same path.
 */
async function post(mail: Mail, files: FilePart[]) {
  if (!files.length) return api.post('admin/gmail/send', mail);
  const form = new FormData();
  // Form fields hold no arrays, so each address is its own entry: two recipients give two 'to[]'
  // fields, and an empty cc gives none.
  for (const field of ['to', 'cc', 'bcc'] as const) {
    for (const address of mail[field]) form.append(`${field}[]`, address);
  }
  for (const field of ['subject', 'body', 'account_type', 'client_token'] as const) {
    form.append(field, mail[field]);
  }
  // Awaited one by one, which keeps the files in the order chosen.
  for (const file of files) await appendFile(form, 'files[]', file);
  return api.post('admin/gmail/send', form, UPLOAD);
}
