import type { PickedAttachment } from './attachments';
import { messageDraft, type AnswerMode, type MessageDraft } from './message-draft';
import type { Buzon, MensajeCorreo, OutgoingMessage } from './types';

/** A mail that is being written. */
export type Writing = MessageDraft & {
  attachments: PickedAttachment[];
  /** The id of the sending mailbox, if one was chosen for this mail. */
  from?: number;
  /** The message of the last send attempt, so that a retry can reuse its `request_id`. */
  attempt?: OutgoingMessage;
};

export const NOTHING_WRITTEN: Writing = { to: '', cc: '', subject: '', body: '', attachments: [] };

/** The server's length limits, in characters. */
export const LONGEST = { subject: 200, body: 20_000 };

/**
 * How many characters are reserved for the user's own text; the quoted message is cut to fit. A
 * forward reserves few, to stay as whole as possible.
 */
const OWN_WORDS: Record<AnswerMode, number> = { reply: 10_000, replyAll: 10_000, forward: 500 };
const CUT = '\n[…]';

/** The initial draft of a reply or a forward. */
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
 * Builds the message to send. An unchanged draft keeps the `request_id` of its last attempt, so the
 * server sends it once even if the first response was lost. An edited draft gets a new id.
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

/** Splits a text with addresses at commas and semicolons, and removes duplicates. */
function copiesTo(text: string): string[] {
  const addresses = text.split(/[,;]/).map((one) => one.trim().toLowerCase());
  return [...new Set(addresses.filter(Boolean))];
}

/** Whether discarding the draft would lose anything. */
export const isChanged = (writing: Writing, start: Writing): boolean =>
  writing.attachments.length > 0 ||
  (['to', 'cc', 'subject', 'body'] as const).some((field) => writing[field] !== start[field]);
