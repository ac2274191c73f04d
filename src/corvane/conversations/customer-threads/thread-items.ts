import { parseServerDate } from '@/core/dates/server-date';
import { formatPhoneDisplay } from '@/corvane/kit/format/phone-numbers';
import { formatDateLabel } from '@/corvane/kit/format/time-labels';
import type { IconName } from '@/corvane/kit/icons/icon';

import type { SmsMessage } from './sms-message';

export type ThreadItem =
  | { type: 'date'; label: string; key: string }
  | { type: 'context'; label: string; icon: IconName; key: string }
  | { type: 'message'; data: SmsMessage; key: string };

/**
 * Sorts a thread's entries, oldest first, and adds a row for each new day and wherever the channel
 * or the company phone number changes.
 */
export function groupMessagesByDate(entries: SmsMessage[]): ThreadItem[] {
  const items: ThreadItem[] = [];
  let day: string | undefined;
  let context: string | undefined;
  const taken = new Set<string>();
  for (const entry of oldestFirst(entries)) {
    const key = keyOf(entry, taken);
    const label = formatDateLabel(entry.created_at);
    if (label !== day) {
      items.push({ type: 'date', label, key: `date-${key}` });
      day = label;
    }
    const current = contextOf(entry);
    if (current && current.key !== context) {
      items.push({ type: 'context', ...current, key: `context-${key}` });
      context = current.key;
    }
    items.push({ type: 'message', data: entry, key });
  }
  return items;
}

/**
 * A React key that doesn't depend on the entry's position, so a new message doesn't remount all
 * rows. It stays the same when the server's copy replaces a local entry.
 */
function keyOf({ client_token, id }: SmsMessage, taken: Set<string>): string {
  const own = String(client_token || id);
  let key = own;
  for (let i = 2; taken.has(key); i++) key = `${own}-${i}`;
  taken.add(key);
  return key;
}

function oldestFirst(entries: SmsMessage[]): SmsMessage[] {
  const timed = entries.map((entry) => ({
    entry,
    time: parseServerDate(entry.created_at)?.getTime() ?? Infinity,
  }));
  return timed.sort((a, b) => (a.time === b.time ? 0 : a.time - b.time)).map(({ entry }) => entry);
}

/** The channel and company number of an entry. Null for notes and logged events. */
function contextOf(entry: SmsMessage): { key: string; label: string; icon: IconName } | null {
  const channel = entry.channel?.toLowerCase();
  if (channel === 'event' || entry.is_internal === true) return null;
  if (channel === 'email') return { key: 'email', label: 'Email', icon: 'mail' };

  const sent = entry.direction?.toLowerCase().includes('out');
  const number = (sent ? entry.from : entry.to) ?? '';
  const named = (name: string) => (number ? `${name} · ${formatPhoneDisplay(number)}` : name);
  switch (channel) {
    case 'whatsapp':
      return { key: `wa:${number}`, label: named('WhatsApp'), icon: 'logo-whatsapp' };
    case 'call':
    case 'voice':
    case 'voicemail':
      return { key: `call:${number}`, label: named('Calls'), icon: 'call' };
    default:
      return { key: `sms:${number}`, label: named('SMS'), icon: 'chatbubble-ellipses' };
  }
}
