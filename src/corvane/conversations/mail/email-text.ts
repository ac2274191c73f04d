import { isRecord, textOf } from '@/core/api/answers';
import { clockTime, english } from '@/corvane/kit/format/time-labels';

import { nameInAddress, plainBody, type EmailMessage, type MailSender } from './email-message';

type Text = string | null | undefined;

const ENTITIES: [entity: RegExp, character: string][] = [
  [/&amp;/g, '&'],
  [/&lt;/g, '<'],
  [/&gt;/g, '>'],
  [/&quot;/g, '"'],
  [/&#0?39;/g, "'"],
  [/&apos;/g, "'"],
  [/&nbsp;/g, ' '],
];

export const decodeHtmlEntities = (text: Text): string =>
  ENTITIES.reduce(
    (decoded, [entity, character]) => decoded.replace(entity, character),
    textOf(text),
  )
    // Numbers beyond the last character stand for none.
    .replace(/&#(\d+);/g, (entity, code) =>
      Number(code) <= 0x10ffff ? String.fromCodePoint(Number(code)) : entity,
    );

/** An HTML body as one line of text. */
export function htmlToText(html: Text): string {
  const text = textOf(html)
    .replace(/<style[\s\S]*?<\/style>/gi, '')
    .replace(/<script[\s\S]*?<\/script>/gi, '')
    .replace(/<br *\/?>|<\/(p|div|li|tr|h[1-6])>/gi, ' ')
    // "5 < 6" is no tag.
    .replace(/<[a-z/!?][^>]*>/gi, '');
  return oneLine(decodeHtmlEntities(text));
}

const oneLine = (text: string) => text.replace(/\s+/g, ' ').trim();

export function getEmailPreview(email: EmailMessage): string {
  const snippet = textOf(email.snippet).trim() ? decodeHtmlEntities(email.snippet) : '';
  return (
    oneLine(decodeHtmlEntities(plainBody(email))) ||
    htmlToText(email.body_html) ||
    snippet ||
    'No preview available'
  );
}

export const getCleanSubject = (subject: Text): string =>
  decodeHtmlEntities(subject).trim() || 'No Subject';

/** The name of a sender, as far as one is given. */
export function formatFromField(from: MailSender | undefined): string {
  if (!from) return '';
  if (isRecord(from)) return unquoted(textOf(from.name)) || nameInAddress(textOf(from.email));
  const text = textOf(from).trim();
  const [, name] = /^([^<]+?)\s*<[^>]*>$/.exec(text) ?? [];
  return unquoted(name ?? text);
}

function unquoted(name: string): string {
  const text = name.trim();
  return /^(["'])[\s\S]*\1$/.test(text) && text.length > 1 ? text.slice(1, -1) : text;
}

export function extractEmail(from: MailSender | undefined): string {
  if (!from) return '';
  if (isRecord(from)) return textOf(from.email);
  const text = textOf(from);
  const [, address] = /<([^>]+)>/.exec(text) ?? [];
  return address ?? (text.includes('@') ? text : '');
}

/** "9:05 AM" today, "Mar 5" on any other day. */
export const getTimeFromDate = (time: Text): string =>
  written(time, (date) =>
    date.toDateString() === new Date().toDateString()
      ? clockTime(date)
      : english(date, { month: 'short', day: 'numeric' }),
  );

/** "Mar 5, 2026, 09:05 AM" */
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

/** Mail dates name their zone; one without means the device's own. */
function written(time: Text, write: (date: Date) => string): string {
  const date = new Date(time ?? '');
  return Number.isNaN(date.getTime()) ? '' : write(date);
}

/** The addresses in a field, however they are set apart. */
export const parseRecipients = (field: string): string[] => field.split(/[,;\s]+/).filter(Boolean);
