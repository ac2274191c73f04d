import type { MensajeCorreo } from './types';

export type AnswerMode = 'reply' | 'replyAll' | 'forward';

/** The text fields of a mail that is being written. */
export type MessageDraft = { to: string; cc: string; subject: string; body: string };

/**
 * The fields of a reply or a forward. `own` are the workshop's addresses, which "reply all" leaves
 * out.
 */
export function messageDraft(
  message: MensajeCorreo,
  mode: AnswerMode,
  own: string[] = [],
  t = (text: string) => text,
): MessageDraft {
  const subject = message.subject ?? '';
  const body = quotation(message, t);
  if (mode === 'forward') {
    return { to: '', cc: '', subject: /^fwd?:/i.test(subject) ? subject : `Fwd: ${subject}`, body };
  }
  const answer = { subject: /^re:/i.test(subject) ? subject : `Re: ${subject}`, body };
  if (mode !== 'replyAll') return { to: counterpartOf(message), cc: '', ...answer };

  const mine = new Set(addressesIn(own.length ? own : mailboxOf(message)));
  const everybody = [counterpartOf(message), message.recipient, message.cc].flatMap(addressesIn);
  const [to = '', ...others] = new Set(everybody.filter((address) => !mine.has(address)));
  return { to, cc: others.join(', '), ...answer };
}

const isOutgoing = ({ direction }: MensajeCorreo) =>
  direction === 'outbound' || direction === 'sent';

/** The recipient of a message that the workshop sent, or the sender of one that it received. */
const counterpartOf = (message: MensajeCorreo): string =>
  (isOutgoing(message) ? message.recipient : message.sender) ?? '';

const mailboxOf = (message: MensajeCorreo) =>
  message.mailbox_address || (isOutgoing(message) ? message.sender : message.recipient);

/**
 * Matches an e-mail address. The lookbehind keeps a match from starting inside a word, since a very
 * long word would be slow to scan.
 */
const ADDRESS = /(?<![\w.!#$%&'*+/=?^`{|}~-])[\w.!#$%&'*+/=?^`{|}~-]+@[a-z\d.-]+\.[a-z]{2,}/gi;

/** The e-mail addresses in a text or a list, in lower case. */
export const addressesIn = (text: string | string[] | null | undefined): string[] =>
  (String(text ?? '').match(ADDRESS) ?? []).map((address) => address.toLowerCase());

const quotation = (
  { sender, recipient, created_at, subject, body }: MensajeCorreo,
  t: (text: string) => string,
) =>
  [
    '',
    '',
    `---------- ${t('Mensaje original')} ----------`,
    `${t('De:')} ${sender}`,
    `${t('Para:')} ${recipient}`,
    `${t('Fecha:')} ${created_at}`,
    `${t('Asunto:')} ${subject ?? ''}`,
    '',
    body ?? '',
  ].join('\n');
