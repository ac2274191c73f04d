/*
 * Serves the routes for conversations, text messages, notes, templates and calls, all of them
 * working on `firmMessages` in the request's world. That store is a flat list of entries with a
 * list of calls beside it. A thread is no record of its own: it is picked out of the entries by
 * customer and, where asked, by the firm's number. Sending a text checks the input, tries out the
 * reply, marks the thread as read and only then stores the entry. Call entries point to the call
 * list through `call_log_id`.
 */
import type { MessageTemplate } from '@/corvane/conversations/customer-threads/api';
import type { ConversationRow } from '@/corvane/conversations/customer-threads/conversations';
import type { SmsMessage } from '@/corvane/conversations/customer-threads/sms-message';
import { normalizePhone } from '@/corvane/kit/format/phone-numbers';

import { addEntry, answerText, checkLaw, replyTo, statusOf } from './delivery';
import { isSame, makeThreads, type Entry } from './threads';
import {
  addressIn,
  allSent,
  checkFields,
  found,
  isBlank,
  matches,
  nextId,
  pageOf,
  refuse,
  rowById,
} from '../../answers';
import type { Books } from '../../books';
import { sendFile } from '../../file-content';
import { humming } from '../../sounds';
import type { Api, Ctx, World } from '../../types';
import { readAlong } from '../firm-notifications';
import { mailsWith } from '../gmail';
import { keepImage, sendImage } from '../images';

export { receiveText } from './delivery';

/**
 * `author` is the person id that decides who sees a personal template. It is taken off before a
 * template goes to the app.
 */
type Template = MessageTemplate & { id: number; author: number };

/** Text messages, calls and message templates of the firm's phone numbers. */
export const seed = (books: Books) => ({
  /** The `entries` (messages, notes and calls) are sorted newest last, the `calls` newest first. */
  ...makeThreads(books),
  templates: makeTemplates(),
});

/**
 * The rows mix text, numbers and null, so each column is converted back to its type. The first
 * three have a workstation and are listed for everybody, the last has none and is listed for
 * person 104 only.
 */
const makeTemplates = (): Template[] =>
  [
    ['Opening hours', 'We are here Monday to Friday from 8 to 5.', 4],
    ['Photo, please', 'Could you send us a photo and the length of the wall?', 4],
    ['On the way', "We're on our way and will be with you in about 30 minutes.", 4],
    ['', 'Thank you! I will get back to you today.', null],
  ].map(([title, body, workstation_id], i) => ({
    id: i + 1,
    title: String(title),
    body: String(body),
    channel: 'sms',
    workstation_id: workstation_id as number | null,
    author: 104,
  }));

export function paths(api: Api) {
  api.get('/admin/twilio/conversations', (c) => {
    const rows = conversations(c.get('world'), c.req.query('company_number') ?? '');
    const search = c.req.query('search') ?? '';
    // A search for "(312) 555" becomes "312555" and is looked up in the phone number. At least
    // three digits are needed, so a search for "24" looks only at names and message texts.
    const digits = search.replace(/\D/g, '');
    const asked = rows.filter(
      ({ contactPhone, contactName, person, body }) =>
        matches(search, [contactName, person?.company_name, body]) ||
        (digits.length > 2 && normalizePhone(contactPhone).includes(digits)),
    );
    const { data: companyContacts, meta } = pageOf(c, asked, 50);
    return c.json({ data: { companyContacts, total: meta.total, numberInfo: null } });
  });

  api.get('/admin/twilio/conversations/messages', (c) => {
    const { phone = '', company_number, before_id, limit, email } = c.req.query();
    const { entries } = c.get('world').firmMessages;
    // Ids grow with time, so `before_id` pages backwards: with 41 and a limit of 20, the app gets
    // the newest 20 of the entries below id 41. A missing, zero or non-numeric limit counts as
    // 100.
    const asked = entries.filter(
      ({ id, customer, line }) =>
        isSame(customer, phone) &&
        (!company_number || line === company_number) &&
        (!before_id || id < Number(before_id)),
    );
    // Mails have no place in the order of entry ids, so they come with the first page only.
    // Otherwise they would be repeated on every older page.
    const mails = email && !before_id ? mailsWith(c.get('world'), email) : [];
    const latest = asked
      .slice(-(Number(limit) || 100))
      .map((entry) => shown(c.get('world'), entry));
    return c.json({ data: [...latest, ...mails].sort(byTime) });
  });

  api.post('/admin/twilio/conversations/mark-read', (c) => {
    const { phone, company_number } = c.get('body');
    markRead(c, phone, company_number);
    return c.json({ success: true });
  });

  api.post('/admin/twilio/sms/send', async (c) => {
    const world = c.get('world');
    const { to, body = '', from, client_token, 'files[]': files } = c.get('body');
    // Without a token, this finds the first entry that has none either. That is why the token
    // itself is tested too before the earlier reply is returned.
    const known = world.firmMessages.entries.find((entry) => entry.client_token === client_token);
    // A retry after a lost response gets that response again. The text message isn't sent twice.
    if (client_token && known) return c.json(replyTo(known));

    // Each field holds either false or the message to show. Pictures alone are enough for a
    // message, and a missing `to` fails the pattern like any other wrong number.
    checkFields({
      to: !/^\+?[\d\s().-]{10,}$/.test(to) && 'This is not a phone number.',
      body: isBlank(body) && !files && 'A message needs a text.',
    });
    // Without a sender, the message is sent from the front desk's number.
    const sender = world.companyNumbers.find(
      ({ phone_number }, i) => phone_number === from || (!from && i === 0),
    );
    if (!sender) refuse(422, 'This number does not belong to the company.');
    checkLaw(body);

    // Files for which `keepImage` gives null are left out of `pictures`, while `num_media` counts
    // everything that was sent.
    const pictures = await Promise.all(allSent(files).map((file) => keepImage(world, file, true)));
    const { personId, name, lastname } = c.get('account');
    // Takes over the spelling of the number that the thread already uses. `conversations` groups
    // by the exact text of `customer`, so a second spelling would split one customer into two
    // rows.
    const customer = world.firmMessages.entries.find((entry) => isSame(entry.customer, to));
    const entry = {
      customer: customer?.customer ?? to,
      line: sender.phone_number,
      client_token,
      from: sender.phone_number,
      to,
      body,
      direction: 'outbound-api',
      status: /scheduled/i.test(body) ? 'scheduled' : 'queued',
      channel: 'sms',
      admin: { id: personId, name: `${name} ${lastname}` },
      pictures: pictures.filter((picture) => picture !== null),
      num_media: pictures.length,
    };
    // A trial run with a placeholder id and date. If the reply is a failure, it is returned before
    // anything is marked as read or stored.
    const reply = replyTo({ ...entry, id: 0, created_at: '' });
    if (!reply.success) return c.json(reply);
    // Whoever answers has seen the thread, so its messages to this number count as read.
    markRead(c, to, sender.phone_number);
    const added = addEntry(world, entry);
    answerText(world, added);
    return c.json(replyTo(added));
  });

  // A note about a customer is stored in their message thread, and only the firm sees it.
  api.post('/admin/note/contact', (c) => {
    const world = c.get('world');
    const { person_id, description } = c.get('body');
    checkFields({ description: isBlank(description) && 'A note needs a text.' });
    const { phone } = found(world.contacts.find(({ id }) => id === Number(person_id)));
    const { personId, name, lastname } = c.get('account');
    // The newest entry decides under which of the firm's numbers the note is filed, since entries
    // are sorted newest last. A customer without entries gets the note under the company's first
    // number.
    const before = world.firmMessages.entries.findLast(({ customer }) => isSame(customer, phone));
    const note = addEntry(world, {
      customer: before?.customer ?? phone ?? '',
      line: before?.line ?? world.companyNumbers[0]!.phone_number,
      body: description,
      is_internal: true,
      admin: { id: personId, name: `${name} ${lastname}` },
    });
    return c.json({ data: { id: note.id } });
  });

  // The text messages to and from one customer, without calls and notes.
  api.get('/admin/twilio/sms/list', (c) => {
    const { to = '', limit } = c.req.query();
    // WhatsApp messages and voicemails have channels of their own and are left out here as well.
    const texts = c
      .get('world')
      .firmMessages.entries.filter(
        ({ customer, channel, is_internal }) =>
          isSame(customer, to) && channel === 'sms' && !is_internal,
      );
    return c.json({
      data: texts.slice(-(Number(limit) || 50)).map((entry) => shown(c.get('world'), entry)),
    });
  });

  api.get('/admin/twilio/sms/:sid/media', (c) => {
    // The media ids are just positions: three pictures become ME0, ME1 and ME2. The order of
    // `pictures` must therefore stay the same once an entry is stored.
    const { pictures = [] } = entryOf(c);
    return c.json({ data: pictures.map((_, i) => ({ sid: `ME${i}`, content_type: 'image/*' })) });
  });

  api.get('/admin/twilio/sms/:sid/media/:media', (c) => {
    // Turns the media id back into a position, so "ME1" gives the second picture. A position
    // outside the list gives undefined, which `found` has to deal with.
    const name = entryOf(c).pictures?.[Number(c.req.param('media').slice(2))];
    return sendImage(c, found(name));
  });

  api.get('/admin/twilio/templates', (c) => {
    const { templates } = c.get('world').firmMessages;
    // A template with a workstation is shared with everybody, whichever workstation it is. One
    // without belongs to its author.
    const mine = templates.filter(
      ({ workstation_id, author }) => workstation_id || author === c.get('account').personId,
    );
    return c.json({ data: mine.map(({ author: _, ...template }) => template) });
  });

  api.post('/admin/twilio/templates', (c) => {
    const { templates } = c.get('world').firmMessages;
    const { title, body, channel } = c.get('body');
    checkFields({ body: isBlank(body) && 'A quick reply needs a text.' });
    // New templates have no workstation, so only their author gets them in the list. The author is
    // stored but isn't part of the answer.
    const template = { id: nextId(templates), title, body, channel, workstation_id: null };
    templates.push({ ...template, author: c.get('account').personId });
    return c.json({ data: template });
  });

  api.get('/admin/twilio/call-logs', (c) => {
    const { data, meta } = pageOf(c, c.get('world').firmMessages.calls);
    return c.json({ data: { items: data, ...meta } });
  });

  // Every third call recording has a URL for streaming. The app has to download the others.
  api.get('/admin/twilio/call-logs/:id/recording-url', (c) => {
    const { id } = callOf(c);
    const url = addressIn(c, `/admin/twilio/recordings/RE${id}.wav`);
    // Call 3003 is divisible by three and gets the URL, calls 3001 and 3002 get null. The URL
    // leads to the route in `openPaths`.
    return c.json({ data: id! % 3 ? null : { url, direct: true } });
  });

  api.get('/admin/twilio/call-logs/:id/recording', (c) => {
    const { id, duration, recording_sid } = callOf(c);
    if (!recording_sid) refuse(404, 'Recording not available');
    return sendFile(c, recordingOf(id!, duration), 'audio/wav');
  });

  api.post('/admin/twilio/call-logs/:id/transcribe', (c) => {
    const { id, recording_sid } = callOf(c);
    if (!recording_sid) refuse(422, 'No recording to transcribe');
    const { entries } = c.get('world').firmMessages;
    // The transcript is kept with the thread's entry, not with the call. A call that belongs to no
    // thread has no such entry.
    const entry = found(entries.find(({ call_log_id }) => call_log_id === id));
    // The transcript of a long call isn't ready at once: the app gets it later, with the thread.
    const isLong = (entry.duration ?? 0) > 300;
    // Stored for long calls too, although their answer says "processing". The app then finds the
    // text when it next loads the thread. A call of 300 seconds is answered at once, one of 301 is
    // not.
    entry.transcription =
      'Hi, I wanted to ask about the booths. Could we have them two weeks earlier? Great, thank you.';
    return c.json({
      data: isLong
        ? { status: 'processing', transcription: null }
        : { status: 'completed', transcription: entry.transcription },
    });
  });
}

/** Marks a customer's messages as read: those to the firm's number `line`, or by default all. */
function markRead(c: Ctx, phone: string, line?: string) {
  const world = c.get('world');
  for (const entry of world.firmMessages.entries) {
    if ((!line || entry.line === line) && isSame(entry.customer, phone)) entry.unread = false;
  }
  // Also marks the matching notifications of this person. They are compared by the customer's
  // number alone, so `line` makes no difference here.
  readAlong(world, c.get('account').personId, ({ contact_phone, from }) =>
    isSame(String(contact_phone ?? from), phone),
  );
}

type Timed = { created_at?: string | null };
/**
 * Compares the dates as text. That gives the order in time only while messages and mails write
 * their dates in the same sortable format.
 */
const byTime = (a: Timed, b: Timed) => (a.created_at! < b.created_at! ? -1 : 1);

/** Call recordings need no session, because audio players don't send one. */
export function openPaths(api: Api) {
  api.get('/admin/twilio/recordings/:name', (c) => {
    // Only names such as "RE3003.wav" give a number. Others become NaN, which equals no call's id.
    const id = Number(/^RE(\d+)\.wav$/.exec(c.req.param('name'))?.[1]);
    const call = found(c.get('world').firmMessages.calls.find((one) => one.id === id));
    return sendFile(c, recordingOf(id, call.duration), 'audio/wav');
  });
}

/** Sample recordings last one minute at most. */
const recordingOf = (id: number, duration: unknown) =>
  humming(`call-${id}`, Math.min(Number(duration), 60));

const entryOf = (c: Ctx) =>
  found(c.get('world').firmMessages.entries.find(({ sid }) => sid === c.req.param('sid')));

const callOf = (c: Ctx) => rowById(c, c.get('world').firmMessages.calls);

/**
 * Turns a stored entry into what the app gets: the fields used only on the server are dropped, and
 * the status is worked out by `statusOf` at this moment. The sender's picture is looked up on each
 * request, so a new one also appears beside old messages.
 */
function shown({ staff }: World, entry: Entry): SmsMessage {
  const { customer, line, unread, pictures, admin, ...record } = entry;
  const face = staff.find(({ id }) => id === admin?.id)?.image_path;
  return { ...record, admin: admin && { ...admin, image_path: face }, status: statusOf(entry) };
}

/** The conversations of one of the firm's numbers: each customer's latest message, newest first. */
function conversations(world: World, line: string): ConversationRow[] {
  // Entries run from oldest to newest, so each `set` replaces an older one and the customer's
  // latest entry remains.
  const latest = new Map<string, { entry: Entry; unread: number }>();
  /** The firm's number last used with each customer. The customer's mails are listed under it. */
  const lines = new Map<string, string>();
  for (const entry of world.firmMessages.entries) {
    // Skips internal notes and events, which customers don't see.
    if (entry.is_internal || entry.channel === 'event') continue;
    // This has to come before the check of `line`. After it, every customer would seem to have
    // used the asked number last, and their mails would appear under several numbers.
    lines.set(entry.customer, entry.line);
    if (entry.line !== line) continue;
    // The count is carried along while the entry is replaced: read, unread, unread gives 0, 1, 2.
    const unread = (latest.get(entry.customer)?.unread ?? 0) + (entry.unread ? 1 : 0);
    latest.set(entry.customer, { entry, unread });
  }
  // If two contacts share a number, the later one in the list wins.
  const known = new Map(world.contacts.map((contact) => [normalizePhone(contact.phone), contact]));
  return [...latest.values()]
    .map(({ entry, unread }) => {
      const person = known.get(normalizePhone(entry.customer));
      const name = person && `${person.name} ${person.lastname ?? ''}`.trim();
      const mails =
        person?.email && lines.get(entry.customer) === line ? mailsWith(world, person.email) : [];
      // The newest of the text entry and the mails supplies the preview and the time, while the id
      // and the numbers stay those of the entry. A mail at 10:00 after a text at 9:00 therefore
      // moves the row up. The list holds at least the entry, so there is a last element.
      const { body, channel, created_at } = [entry, ...mails].sort(byTime).at(-1)!;
      return {
        id: entry.id,
        contactPhone: entry.customer,
        contactName: name ?? null,
        contactEmail: person?.email ?? null,
        from: entry.from,
        to: entry.to,
        body,
        channel,
        created_at,
        unread_count: unread,
        person: person
          ? { id: person.id, name, email: person.email, company_name: person.company_name }
          : null,
      };
    })
    .sort(byTime)
    .reverse();
}
