import { hasLabel, messageId, plainBody, type EmailMessage } from './email-message';
import { addressesOf, extractEmail, getCleanSubject } from './email-text';

/** The initial values of the compose form. */
export type ComposeDraft = {
  mode: 'new' | 'reply' | 'forward';
  /** The id of the mail that is replied to or forwarded. */
  messageId?: number | string;
  to?: string[];
  subject?: string;
  /** The mail's text, as HTML or plain text. */
  body?: string;
};

const PREFIX = { reply: 'Re: ', forward: 'Fwd: ' };

/**
 * A reply goes to the sender, or to the recipients if the firm sent the mail. A forward has no
 * recipient yet.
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
