import { isRecord, textOf } from '@/core/api/answers';
import { clockTime, english } from '@/corvane/kit/format/time-labels';

import { nameInAddress, plainBody, type EmailMessage, type MailSender } from './email-message';
import { decodeHtmlEntities, htmlToText, oneLine } from './html-to-text';

type Text = string | null | undefined;

/** The length of a preview, in characters: more than a list row can show. */
const PREVIEW_LENGTH = 200;

export function getEmailPreview(email: EmailMessage): string {
  const lineOf = (text: Text) =>
    oneLine(
      decodeHtmlEntities(
        textOf(text)
          .trimStart()
          .slice(0, 2 * PREVIEW_LENGTH),
      ),
    );
  return (
    lineOf(plainBody(email)) ||
    htmlToText(email.body_html, PREVIEW_LENGTH) ||
    lineOf(email.snippet) ||
    'No preview available'
  );
}

export const getCleanSubject = (subject: Text): string =>
  decodeHtmlEntities(subject).trim() || 'No Subject';

/** The sender's name. Without one, their address or a name made from it. */
export function formatFromField(from: MailSender | undefined): string {
  if (!from) return '';
  if (isRecord(from)) return unquoted(textOf(from.name)) || nameInAddress(textOf(from.email));
  const text = textOf(from).trim();
  return unquoted(text.slice(0, addressIn(text)?.start)) || text;
}

function unquoted(name: string): string {
  const text = name.trim();
  return /^(["'])[\s\S]*\1$/.test(text) && text.length > 1 ? text.slice(1, -1) : text;
}

export function extractEmail(from: MailSender | undefined): string {
  if (!from) return '';
  if (isRecord(from)) return textOf(from.email);
  const text = textOf(from);
  return addressIn(text)?.address ?? (text.includes('@') ? text : '');
}

/** The addresses that a mail went to. A comma within quotes is part of a name. */
export const addressesOf = ({ to }: EmailMessage): string[] =>
  [to]
    .flat()
    .flatMap<MailSender | undefined>((one) =>
      typeof one === 'string' ? (one.match(/("[^"]*"|[^",;])+/g) ?? []) : [one],
    )
    .map((one) => extractEmail(one).trim())
    .filter(Boolean);

/**
 * The last pair of angle brackets holds the address. Those within quotes are part of a name, which
 * anybody can choose to look like somebody else's address.
 */
function addressIn(sender: string): { start: number; address: string } | undefined {
  let quoted = false;
  let start = -1;
  let found;
  for (let i = 0; i < sender.length; i++) {
    const character = sender[i];
    if (quoted && character === '\\') i++;
    // A quotation mark that is never closed is an ordinary character.
    else if (character === '"') quoted = !quoted && sender.includes('"', i + 1);
    else if (quoted) continue;
    else if (character === '<') start = i;
    else if (character === '>' && start >= 0) {
      found = { start, address: sender.slice(start + 1, i) };
      start = -1;
    }
  }
  return found;
}

/** Formats a time of today as "9:05 AM", and any other date as "Mar 5". */
export const getTimeFromDate = (time: Text): string =>
  written(time, (date) =>
    date.toDateString() === new Date().toDateString()
      ? clockTime(date)
      : english(date, { month: 'short', day: 'numeric' }),
  );

/** Formats a date and time like "Mar 5, 2026, 09:05 AM". */
export const getFullDate = (time: Text): string =>
  written(time, (date) =>
    english(date, {
      month: 'short',
      day: 'numeric',
      year: 'numeric',
      hour: '2-digit',
      minute: '2-digit',
    }),
  );

/** Formats a mail's date. A date without a time zone is read in the device's zone. */
function written(time: Text, write: (date: Date) => string): string {
  const date = new Date(time ?? '');
  return Number.isNaN(date.getTime()) ? '' : write(date);
}

/** Splits a field into addresses, at commas, semicolons and whitespace. */
export const parseRecipients = (field: string): string[] => field.split(/[,;\s]+/).filter(Boolean);
