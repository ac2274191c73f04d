import { hasLabel, messageId, plainBody, type EmailMessage } from './email-message';
import { addressesOf, extractEmail, getCleanSubject } from './email-text';

/** What a mail begins with. */
export type ComposeDraft = {
  mode: 'new' | 'reply' | 'forward';
  /** The mail that is answered or passed on. */
  messageId?: number | string;
  to?: string[];
  subject?: string;
  /** HTML or plain text. */
  body?: string;
};

const PREFIX = { reply: 'Re: ', forward: 'Fwd: ' };

/**
 * An answer to a mail goes to its sender, or to whom it went where that was the firm itself; passing it on,
 * to nobody yet.
 */
export function seedCompose(email: EmailMessage, mode: 'reply' | 'forward'): ComposeDraft {
  const subject = getCleanSubject(email.subject);
  const others = hasLabel(email, 'SENT') ? addressesOf(email) : [extractEmail(email.from)];
  return {
    mode,
    messageId: messageId(email),
    to: mode === 'reply' ? others.filter(Boolean) : [],
    subject: subject.startsWith(PREFIX[mode]) ? subject : PREFIX[mode] + subject,
    body: email.body_html || plainBody(email) || email.snippet || '',
  };
}
