import type { PickedAttachment } from './attachments';
import { messageDraft, type AnswerMode, type MessageDraft } from './message-draft';
import type { Buzon, MensajeCorreo, OutgoingMessage } from './types';

/** A mail that is being written. */
export type Writing = MessageDraft & {
  attachments: PickedAttachment[];
  /** The sending mailbox, once one was chosen for this mail. */
  from?: number;
  /** What the last press on send made of it. */
  attempt?: OutgoingMessage;
};

export const NOTHING_WRITTEN: Writing = { to: '', cc: '', subject: '', body: '', attachments: [] };

/** How many letters the server takes. */
export const LONGEST = { subject: 200, body: 20_000 };

/**
 * What the quoted message leaves for the person's own words. Old threads quote each other at length, and
 * in an answer the end of that makes way; what is passed on stays whole as far as the server takes it.
 */
const OWN_WORDS: Record<AnswerMode, number> = { reply: 10_000, replyAll: 10_000, forward: 500 };
const CUT = '\n[…]';

/** The start of an answer. */
export function answerTo(
  message: MensajeCorreo,
  mode: AnswerMode,
  mailboxes: Buzon[],
  t?: (text: string) => string,
): Writing {
  const own = mailboxes.map(({ address }) => address);
  const most = LONGEST.body - OWN_WORDS[mode];
  const { subject, body, ...people } = messageDraft(message, mode, own, t);
  return {
    ...NOTHING_WRITTEN,
    ...people,
    subject: subject.slice(0, LONGEST.subject),
    body: body.length > most ? body.slice(0, most - CUT.length) + CUT : body,
    from: message.mailbox_id,
  };
}

/**
 * The message that a press on send makes. Pressed again for the same mail, it has the same id, and so
 * the server sends it once, also when its first answer got lost. A mail that was changed since then is
 * another one.
 */
export function outgoing(
  { to, cc, subject, body, attachments, attempt }: Writing,
  mailbox_id: number,
  newId: () => string,
): OutgoingMessage {
  const message = {
    mailbox_id,
    to: to.trim(),
    cc: copiesTo(cc),
    subject: subject.trim(),
    body,
    attachments,
  };
  const { request_id = '', ...before } = attempt ?? {};
  const isSame = JSON.stringify(message) === JSON.stringify(before);
  return { ...message, request_id: isSame ? request_id : newId() };
}

/** The addresses that a person separated by commas or semicolons, each once. */
function copiesTo(text: string): string[] {
  const addresses = text.split(/[,;]/).map((one) => one.trim().toLowerCase());
  return [...new Set(addresses.filter(Boolean))];
}

/** Whether there is anything that giving a mail up would lose. */
export const isChanged = (writing: Writing, start: Writing): boolean =>
  writing.attachments.length > 0 ||
  (['to', 'cc', 'subject', 'body'] as const).some((field) => writing[field] !== start[field]);
