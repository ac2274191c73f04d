import type { SmsMessage } from '@/corvane/conversations/customer-threads/sms-message';

import { ANSWERS } from './talk';
import { isSame, type Entry } from './threads';
import { refuse } from '../../answers';
import { ago, day } from '../../clock';
import type { World } from '../../types';

const SECOND = 1000;

/** Words that make the sending of a text message fail, each with a different error. */
const TROUBLE: [word: RegExp, message: string][] = [
  [
    /quiet hours/i,
    'blocked: quiet_hours (America/New_York 21:40 — outreach allowed 8:00-20:00 local), cannot be overridden',
  ],
  [/do not text/i, 'blocked: dnd_sms'],
  [/opted out/i, 'blocked: legal opt-out, the recipient has opted out'],
];

const NEVER_ARRIVES = /undelivered/i;

/** Rejects a text message that simulates a legal obstacle or an opt-out of the recipient. */
export function checkLaw(body: string) {
  for (const [word, message] of TROUBLE) if (word.test(body)) refuse(422, message);
}

/** The response to sending a text message: HTTP status 200, even if the number refuses texts. */
export function replyTo({ id, body, status }: Entry) {
  if (/refused/i.test(body ?? '')) {
    return { success: false, message: 'This number cannot receive texts.' };
  }
  if (status !== 'scheduled') return { success: true, id };
  return {
    success: true,
    id,
    scheduled: true,
    scheduled_for: `${day(1)}T14:00:00Z`,
    message: 'Outside texting hours. It goes out tomorrow at 8:00 AM.',
  };
}

/** The current delivery status of a text message. It changes within seconds of sending. */
export function statusOf(entry: Entry): string | null | undefined {
  if (entry.status !== 'queued') return entry.status;
  const age = Date.parse(ago()) - Date.parse(entry.created_at);
  if (NEVER_ARRIVES.test(entry.body ?? '')) return age > 2 * SECOND ? 'undelivered' : 'sent';
  return age > 4 * SECOND ? 'delivered' : age > SECOND ? 'sent' : 'queued';
}

export function addEntry(
  { firmMessages: { entries } }: World,
  entry: Omit<Entry, 'id' | 'created_at'>,
) {
  const id = (entries.at(-1)?.id ?? 0) + 1;
  const added: Entry = { sid: `SM${id}`, ...entry, id, created_at: ago() };
  entries.push(added);
  return added;
}

/**
 * Stores a text message from a customer. By default it is sent to the number that they last used.
 */
export function receiveText(
  world: World,
  from: string,
  body: string,
  more: SmsMessage & { pictures?: string[] } = {},
): Entry {
  const before = world.firmMessages.entries.findLast(({ customer }) => isSame(customer, from));
  const line = more.to ?? before?.line ?? world.companyNumbers[0]!.phone_number;
  return addEntry(world, {
    channel: before?.channel === 'whatsapp' ? 'whatsapp' : 'sms',
    ...more,
    customer: before?.customer ?? from,
    line,
    from,
    to: line,
    body,
    direction: 'inbound',
    status: 'received',
    num_media: more.pictures?.length ?? 0,
    unread: true,
  });
}

/** Simulates a customer's reply, seven seconds after the firm's text message. */
export function answerText(world: World, { customer, id, status, body }: Entry) {
  if (!world.peopleReact || status === 'scheduled' || NEVER_ARRIVES.test(body ?? '')) return;
  const answer = ANSWERS[id % ANSWERS.length]!;
  setTimeout(() => receiveText(world, customer, answer), 7 * SECOND);
}
