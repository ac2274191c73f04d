import { replaceEqualDeep } from '@tanstack/react-query';

import { parseServerDate } from '@/core/dates/server-date';

import type { SmsMessage } from './sms-message';

/** How much earlier than the app's own entry the server may date its copy. */
const ECHO_WINDOW_MS = 120_000;

/**
 * A thread after a poll, which brings no e-mails: those that are known stay, and so does what the app
 * itself has sent until the server shows its copy.
 */
export function mergePreservingEmails(current: SmsMessage[], fetched: SmsMessage[]): SmsMessage[] {
  const kept = current.filter((entry) => isEmail(entry) || entry.client_token);
  if (!kept.length) return fetched;
  const ids = new Set(fetched.map((entry) => String(entry.id)));
  const tokens = new Set(fetched.map((entry) => entry.client_token).filter(Boolean));
  const missing = kept.filter((entry) => {
    if (ids.has(String(entry.id))) return false;
    if (!entry.client_token) return true;
    return !tokens.has(entry.client_token) && !fetched.some((other) => echoes(other, entry));
  });
  return [...fetched, ...missing].sort((a, b) => timeOf(a) - timeOf(b));
}

/** A thread after everything was read, e-mails too: only what the app has just sent may be missing. */
export function mergeKeepingSent(current: SmsMessage[], fetched: SmsMessage[]): SmsMessage[] {
  const sent = current.filter((entry) => /^(email|mms)_/.test(entry.client_token ?? ''));
  return mergePreservingEmails(sent, fetched);
}

/** Entries that say what they said before stay the same objects, so that they aren't drawn again. */
export function keepingObjects(current: SmsMessage[], next: SmsMessage[]): SmsMessage[] {
  const known = new Map(current.map((entry) => [String(entry.id), entry]));
  return next.map((entry) => replaceEqualDeep(known.get(String(entry.id)), entry));
}

/** What of an entry can change and shows in the thread. Its pictures' addresses may differ each time. */
const NEWS = [
  'id',
  'sid',
  'status',
  'delivery_status',
  'body',
  'duration',
  'has_recording',
  'transcription',
  'transcription_status',
] as const satisfies (keyof SmsMessage)[];

/** Whether a poll brought nothing new: no entry, no delivery, no pictures, no recording of a call. */
export const sameEntries = (one: SmsMessage[], other: SmsMessage[]): boolean =>
  one.length === other.length &&
  one.every((entry, i) => NEWS.every((field) => entry[field] === other[i]![field]));

function echoes(entry: SmsMessage, own: SmsMessage): boolean {
  const direction = entry.direction?.toLowerCase() ?? '';
  if (direction && !direction.includes('out')) return false;
  if (timeOf(entry) < timeOf(own) - ECHO_WINDOW_MS) return false;
  if (isEmail(own) !== isEmail(entry) || !sameText(entry.body, own.body)) return false;
  if (isEmail(own)) return sameText(entry.subject, own.subject);
  return !hasMedia(own) || hasMedia(entry);
}

const isEmail = ({ channel, id }: SmsMessage) =>
  channel === 'email' || (typeof id === 'string' && id.startsWith('email_'));
const hasMedia = ({ num_media }: SmsMessage) => Number(num_media) > 0;
const sameText = (one?: string | null, other?: string | null) =>
  (one ?? '').trim() === (other ?? '').trim();
const timeOf = ({ created_at }: SmsMessage) => parseServerDate(created_at)?.getTime() ?? 0;
