import { carryOut } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { isSame } from '@/core/api/same-record';

import { messageTime, plainBody, type EmailMessage } from './email-message';
import { addressesOf } from './email-text';
import { selectEmails } from './gmail-api';
import { htmlToText, oneLine } from './html-to-text';

type Mail = { recipients: string[]; subject: string; body: string };

/** How far the server's clock may be behind the phone's, in ms. */
const CLOCK_TOLERANCE = 60_000;

/** Sends a mail. If the request is unconfirmed, looks for it among the mailbox's sent mails. */
export function sendMail(address: string, mail: Mail, mailbox: object): Promise<void> {
  const since = Date.now() - CLOCK_TOLERANCE;
  const isIt = (sent: EmailMessage) =>
    Date.parse(messageTime(sent) ?? '') >= since &&
    isSame(addressesOf(sent), mail.recipients) &&
    (sent.subject ?? '').trim() === mail.subject.trim() &&
    (oneLine(plainBody(sent)) || htmlToText(sent.body_html)) === oneLine(mail.body);
  const account = Object.entries(mailbox).map(([name, value]) => path`&${name}=${value}`);
  return carryOut(
    `admin/gmail/emails?folder=SENT&page=1&per_page=50${account.join('')}`,
    () => api.post(address, { ...mail, ...mailbox }),
    (now) => selectEmails(now).some(isIt),
  );
}
