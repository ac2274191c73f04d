import { parseServerDate } from '@/core/dates/server-date';

import type { SmsMessage } from './sms-message';

/** The server's copy of a sent message may be dated up to this many ms before the local entry. */
const ECHO_WINDOW_MS = 120_000;

/**
 * Merges a poll's response, which has no e-mails, into a thread. Keeps the known e-mails, and
 * entries sent from the app until the server lists them.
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
