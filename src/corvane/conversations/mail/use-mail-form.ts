/*
 * Holds the fields of a mail while it's written and turns them into a request. The seeds taken
 * from `init` fill the form draft at first and later serve as the baseline that shows whether the
 * user has written anything. Templates are merged in through `insert`, while `send` parses the
 * recipients, chooses a token and an address, and hands the request to the form's `save`.
 */
import { useState } from 'react';

import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { newClientToken } from '@/corvane/kit/messaging/server-copy';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';

import type { ComposeDraft } from './compose-draft';
import { accountParams, type ChosenAccount } from './email-message';
import type { EmailTemplate } from './email-template';
import { parseRecipients } from './email-text';
import { htmlToText } from './html-to-text';
import { sendMail } from './send-mail';

export type MailFormOptions = {
  init: ComposeDraft;
  /** The mailbox to send from. Defaults to the workstation's. */
  active?: ChosenAccount | null;
  workstationId: number | null;
  onClose: () => void;
};

const TITLES = { new: 'New Message', reply: 'Reply', forward: 'Forward' };

/** The state and actions of the form for a new mail, a reply or a forward. */
export function useMailForm({ init, active, workstationId, onClose }: MailFormOptions) {
  const { mode, messageId } = init;
  const title = TITLES[mode];
  // Kept in state so that they're computed once. `close` compares the fields with them, so they
  // must stay as they were when the form opened.
  const [seeds] = useState(() => ({
    to: (init.to ?? []).join(', '),
    cc: '',
    bcc: '',
    subject: init.subject ?? '',
    body: htmlToText(init.body),
  }));
  const form = useFormDraft({
    place: `mail ${JSON.stringify([mode, messageId, init.to])}`,
    title,
    /** `tried` lets a retry of the unchanged mail reuse its client token, to avoid a duplicate. */
    start: { ...seeds, tried: { mail: '', token: '' } },
    whyNot: 'Error sending the message',
    alertTitle: 'Send failed',
    onClose,
  });
  const { saving: sending, change } = form;
  // With `tried` split off, `mail` has just the written fields. Otherwise, recording an attempt
  // would look like an edit to `close`.
  const { tried, ...mail } = form.fields;

  return {
    title,
    mail,
    text: form.text,
    sending,
    close: async () => {
      if (sending) return;
      const written = JSON.stringify(mail) !== JSON.stringify(seeds);
      const question = {
        title: 'Discard this message?',
        action: 'Discard',
        cancel: 'Keep writing',
        destructive: true,
      };
      if (!written || (await askToConfirm(question))) form.close();
    },
    insert: ({ subject, body }: EmailTemplate) => {
      const text = htmlToText(body);
      // A subject that is already there wins over the template's. The body is appended on a new
      // line: "Hi" and a template "Thanks" give "Hi\nThanks".
      change({
        subject: mail.subject || (subject ?? ''),
        body: mail.body ? `${mail.body}\n${text}` : text,
      });
    },
    send: async () => {
      const recipients = parseRecipients(mail.to);
      if (!recipients.length) {
        return showAlert('Recipients required', 'Please specify at least one recipient.');
      }
      // Without a message id there is nothing to answer, so the mail goes to the plain send
      // address.
      const answers = mode !== 'new' && messageId !== undefined;
      const written = JSON.stringify(mail);
      // On the first attempt `tried.mail` is empty and can't equal the JSON, so a new token is
      // made. An edit after a failure also leads to a new one.
      const token = tried.mail === written ? tried.token : `email_${newClientToken()}`;
      // Stored before the request starts, so that a retry finds it.
      change({ tried: { mail: written, token } });
      const address = answers ? `admin/gmail/${mode}` : 'admin/gmail/send';
      const body = {
        recipients,
        cc: parseRecipients(mail.cc),
        bcc: parseRecipients(mail.bcc),
        subject: mail.subject,
        body: mail.body,
        client_token: token,
        ...(answers && { message_id: messageId }),
      };
      await form.save(() => sendMail(address, body, accountParams(active, workstationId)));
    },
  };
}
