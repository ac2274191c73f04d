/*
 * Builds the sample threads and the call log from the firm's contacts. The sample talks are parsed
 * once, then `makeThreads` deals them out to the contacts, mixed with calls, and adds one fixed
 * thread and a number of one-time callers. Every entry goes through `write`, which takes its age
 * in milliseconds before now. Sorting, ids and unread marks come last, because entries are written
 * in no order of time. Calls get their ids while they are added, so that list may be sorted only
 * at the end.
 */
import type { CallLogEntry } from '@/corvane/conversations/calls/call-log-entry';
import type { SmsMessage } from '@/corvane/conversations/customer-threads/sms-message';
import { normalizePhone } from '@/corvane/kit/format/phone-numbers';
import type { Contact } from '@/corvane/records/contacts/contact';

import { CUSTOMER_TALK } from './talk';
import type { Books } from '../../books';
import { ago, DAY, HOUR, MINUTE } from '../../clock';
import { luckOf, type Luck } from '../../luck';

/** A message, call or note in the thread of one customer with one of the firm's numbers. */
export type Entry = SmsMessage & {
  /**
   * Grows with `created_at` in the sample data, which paging with `before_id` relies on.
   */
  id: number;
  /**
   * The other party's number, also on outgoing entries. It names the thread together with `line`,
   * the firm's number.
   */
  customer: string;
  line: string;
  created_at: string;
  unread?: boolean;
  /** Names of the attached pictures. */
  pictures?: string[];
};

type Line = { pictures: string[]; isFirm: boolean; text: string };

/**
 * Talks are separated by a completely empty line. Without `trim`, the line breaks at both ends of
 * the text would leave empty lines, which the pattern below doesn't match.
 */
const TALKS: Line[][] = CUSTOMER_TALK.trim()
  .split('\n\n')
  .map((talk) =>
    talk.split('\n').map((line) => {
      // "c <mesa> Here it is." gives "c", "mesa" and "Here it is."; without a picture, the second
      // part is undefined. A line that doesn't begin with "c " or "f " has no match and throws as
      // soon as the module loads.
      const [, who, picture, text] = /^([cf]) (?:<(\w+)> )?(.*)$/.exec(line)!;
      return { isFirm: who === 'f', pictures: picture ? [picture] : [], text: text! };
    }),
  );

const DAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'];
/**
 * The sample notifications about Ada's messages name this number too.
 */
const FRONT_DESK = '+13125550140';
const OTHERS = ['+13125550141', '+17735550142'];

export function makeThreads({ firm, callers }: Books) {
  const luck = luckOf('the telephone');
  // Signs all outgoing entries, notes included, so this staff member must exist.
  const seller = firm.staff.find(({ id }) => id === 201)!;
  const entries: Omit<Entry, 'id'>[] = [];
  const calls: CallLogEntry[] = [];

  const write = (
    contact: Contact,
    line: string,
    age: number,
    more: SmsMessage & { pictures?: string[] },
  ) => {
    // Covers both "outbound-api" of messages and "outbound" of calls. Entries without a direction
    // count as incoming.
    const isFirm = more.direction?.startsWith('out');
    // The order of the fields matters: `more` can replace the channel and the status, but not the
    // numbers, the date or the sender, which follow it.
    entries.push({
      channel: 'sms',
      status: isFirm ? 'delivered' : 'received',
      ...more,
      customer: contact.phone!,
      line,
      from: isFirm ? line : contact.phone,
      to: isFirm ? contact.phone : line,
      created_at: ago(age),
      ...(isFirm && { admin: { id: seller.id, name: `${seller.name} ${seller.lastname}` } }),
    });
  };

  const talk = (contact: Contact, line: string, age: number, channel: string) => {
    let time = age;
    for (const { isFirm, text, pictures } of luck.pick(TALKS)) {
      // `replace` changes only the first match, so a line can use each placeholder once. A day is
      // drawn for every line, even if it mentions none.
      const body = text
        .replace('{name}', contact.name!)
        .replace('{company}', contact.company_name!)
        .replace('{day}', luck.pick(DAYS));
      write(contact, line, time, {
        body,
        channel,
        direction: isFirm ? 'outbound-api' : 'inbound',
        ...(pictures.length && {
          pictures: pictures.map((name) => `${name}-${luck.whole(1, 40)}`),
          num_media: pictures.length,
        }),
      });
      // A smaller age is closer to now. The lower bound keeps a talk out of the future: 10 minutes
      // minus a gap of 25 gives 1 minute, not -15.
      time = Math.max(time - luck.whole(1, 25) * MINUTE, MINUTE);
    }
  };

  const call = (contact: Contact, line: string, age: number, isMissed = false) => {
    // A missed call is always incoming, unanswered and 0 seconds long.
    const isFirm = !isMissed && luck.happens(0.4);
    const isAnswered = !isMissed && luck.happens(0.75);
    const duration = isAnswered ? luck.whole(20, 400) : 0;
    // The id comes from the length of the list before the call is added: 3001, 3002 and so on. The
    // recording's name uses the same number, so both must be made before `push`.
    const log: CallLogEntry = {
      id: 3001 + calls.length,
      direction: isFirm ? 'outbound' : 'inbound',
      status: isAnswered ? 'completed' : isMissed ? 'no-answer' : luck.pick(['no-answer', 'busy']),
      from_number: isFirm ? line : contact.phone,
      to_number: isFirm ? contact.phone : line,
      person: contact,
      duration,
      started_at: ago(age),
      // Recordings of calls from the last twelve hours aren't available yet.
      recording_sid: isAnswered && age > DAY / 2 ? `RE${3001 + calls.length}` : null,
    };
    calls.push(log);
    // The same call as an entry of the thread, linked by `call_log_id`.
    write(contact, line, age, {
      channel: 'call',
      direction: log.direction,
      body: isFirm ? 'Outgoing call' : isAnswered ? 'Incoming call' : 'Missed call',
      call_log_id: log.id,
      has_recording: !!log.recording_sid,
      duration,
    });
  };

  // The last four contacts have no messages or calls yet.
  firm.contacts.slice(0, -4).forEach((contact, i) => {
    // Contacts 4, 9, 14 and so on write to one of the other numbers, the rest to the front desk.
    const line = i % 5 === 4 ? luck.pick(OTHERS) : FRONT_DESK;
    const channel = i % 9 === 7 ? 'whatsapp' : 'sms';
    // Keeps the contacts in order. The latest talk of contact 0 began 10 to 200 minutes ago, that
    // of contact 1 five hours earlier plus its own 10 to 200 minutes, so the two ranges don't
    // overlap.
    const latest = i * 5 * HOUR + luck.whole(10, 200) * MINUTE;
    // One to five talks for each contact. The round with n = 0 adds no days and gives the latest
    // one.
    for (let n = luck.whole(0, 4); n >= 0; n -= 1) {
      const age = latest + n * luck.whole(6, 40) * DAY;
      talk(contact, line, age, channel);
      if (luck.happens(0.5)) call(contact, line, age + luck.whole(1, 30) * HOUR);
    }
  });
  addBanquet(firm.contacts[8]!, write, call);
  // A call from a hidden number, which belongs to no thread.
  calls.push({
    id: 3001 + calls.length,
    direction: 'inbound',
    status: 'completed',
    to_number: FRONT_DESK,
    duration: 42,
    started_at: ago(6 * HOUR),
    recording_sid: `RE${3001 + calls.length}`,
  });
  addCallers(luck, callers, write);
  // Some conversations end with a call.
  firm.contacts.forEach((contact, i) => {
    // Leaves out the contacts who use another number, because this call goes to the front desk.
    // Contacts 3, 10 and 17 get one, but not 24.
    if (i % 7 === 3 && i % 5 !== 4) call(contact, FRONT_DESK, i * 5 * HOUR);
  });

  return {
    entries: numbered(entries),
    calls: calls.sort((a, b) => (a.started_at! < b.started_at! ? 1 : -1)),
  };
}

/** The thread of Ada, who plans a banquet hall. It has every kind of entry. */
function addBanquet(
  ada: Contact,
  write: (
    contact: Contact,
    line: string,
    age: number,
    more: SmsMessage & { pictures?: string[] },
  ) => void,
  call: (contact: Contact, line: string, age: number, isMissed?: boolean) => void,
) {
  const say = (age: number, body: string, more: SmsMessage = {}) =>
    write(ada, FRONT_DESK, age, { body, direction: 'inbound', ...more });
  // `more` is spread last in `say`, so the direction given here replaces "inbound".
  const answer = (age: number, body: string, more: SmsMessage = {}) =>
    say(age, body, { direction: 'outbound-api', ...more });

  answer(3 * DAY, 'Opportunity moved to Ready to order', { channel: 'event' });
  say(2.9 * DAY, 'Voicemail', { channel: 'voicemail' });
  call(ada, FRONT_DESK, 2.8 * DAY);
  answer(2.7 * DAY, 'Prefers to be called before noon.', { is_internal: true });
  answer(2.5 * DAY, 'The samples are on their way to you.', { status: 'read' });
  answer(26 * HOUR, 'The drawing of the banquet hall: https://example.com/hall.pdf', {
    status: 'undelivered',
  });
  say(25 * HOUR, 'They are here! We take the second one. Call me at (312) 555-0147.');
  write(ada, FRONT_DESK, 24 * HOUR, {
    body: 'This is the room.',
    direction: 'inbound',
    pictures: ['mesa-3', 'reservado-2', 'telas-12'],
    num_media: 3,
  });
  call(ada, FRONT_DESK, 5 * HOUR, true);
  // This text and the missed call above have the same ages as the sample notifications about them,
  // 40 minutes and 5 hours.
  say(40 * MINUTE, 'Can we have 24 instead of 22?');
}

/** Adds callers who wrote only once, to test long lists. */
function addCallers(
  luck: Luck,
  count: number,
  write: (contact: Contact, line: string, age: number, more: SmsMessage) => void,
) {
  for (let i = 0; i < count; i += 1) {
    // Each caller has a different number and no name, so their rows show only the phone number
    // unless a contact has it.
    const caller = { id: 0, phone: `+1773${String(2_000_000 + i)}` };
    const body = luck.pick([
      'Do you repair chairs?',
      'How long is the wait?',
      'Are you open today?',
    ]);
    write(caller, FRONT_DESK, 30 * DAY + i * 10 * MINUTE, { body, direction: 'inbound' });
  }
}

/** Sorts the entries by time and gives them ids. Some of the latest incoming ones are unread. */
function numbered(entries: Omit<Entry, 'id'>[]): Entry[] {
  const sorted = entries
    .sort((a, b) => (a.created_at < b.created_at ? -1 : 1))
    .map((entry, i): Entry => ({ ...entry, id: i + 1, sid: `SM${i + 1}` }));
  // Only a customer's very last entry can be unread, so there is at most one for each. A missed
  // call counts too, since it is incoming.
  for (const entry of sorted.slice(-40)) {
    const last = sorted.findLast(({ customer }) => customer === entry.customer);
    if (entry === last && entry.direction === 'inbound') entry.unread = true;
  }
  return sorted;
}

/**
 * Normalizes both sides, so the same number in two spellings belongs to one thread.
 */
export const isSame = (one: string | null | undefined, other: string | null | undefined) =>
  normalizePhone(one) === normalizePhone(other);
