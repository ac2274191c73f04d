/*
 * Stores the direct messages between members and answers the requests to list conversations, read
 * one in pages and send to one. All messages are in a single array in the world, ordered from
 * oldest to newest with rising ids; the last message, the next id and the paging all depend on
 * that order. A conversation isn't stored as such but filtered out of the array for a pair of
 * members. Messages sent by a request and automatic replies take the same path, which also
 * notifies the recipient. Opening a conversation marks the received messages on the page, and the
 * notifications about them, as read.
 */
import type { MensajeDirecto } from '@/community/messages/api';

import { refuse } from '../answers';
import { ago, DAY, MINUTE } from '../clock';
import type { Api, Ctx, World } from '../types';
import { imageAddress, keepImage } from './images';
import { askedMember } from './members';
import { ANSWERS, EXCHANGES, LONG_MESSAGES, WAITING } from './message-texts';
import { notify, readAlong } from './notifications';

/** `from` and `to` are person ids. */
type DirectMessage = {
  /**
   * Rises with the position in the array, and serves as the cursor for loading older pages.
   */
  id: number;
  from: number;
  to: number;
  message: string;
  /** File name of the attached picture. */
  image: string | null;
  created_at: string;
  /**
   * Whether the recipient has read it. It turns true when the recipient loads a page that contains
   * the message.
   */
  read: boolean;
};
/**
 * `age` is how long before the seeding the message was sent, so a greater age means an older
 * message.
 */
type Draft = { from: number; to: number; text?: string; image?: string; age: number };

const MARTA = 101;
/** Id of a member who replies to every message. */
const TALKATIVE = 107;
/**
 * Compared with the string's `length`, which counts UTF-16 units: an emoji such as 😅 counts as
 * two.
 */
const MOST_LETTERS = 5000;

export function seed(): DirectMessage[] {
  const drafts: Draft[] = [
    ...longFriendship(MARTA, 106, 2000),
    ...waitingMessages(),
    ...talk(MARTA, TALKATIVE, [
      { text: '¿Cómo va el sofá de la abuela?', age: 3 * DAY },
      { from: TALKATIVE, text: 'Casi. Faltan los botones.', age: 3 * DAY - 8 * MINUTE },
    ]),
    // Sample pictures in each format, some of them sent by Marta and some received.
    ...talk(MARTA, 108, [
      { text: 'Mira lo que llegó hoy', image: 'butaca-31-4x5.svg', age: 2 * DAY },
      { image: 'sofa-32-3x2.svg', age: 2 * DAY - MINUTE },
      { from: 108, text: '¡Qué belleza! Yo ando con esto:', age: 2 * DAY - 9 * MINUTE },
      { from: 108, image: 'banco-33-pano.svg', age: 2 * DAY - 10 * MINUTE },
      { from: 108, image: 'puf-34-1x1.svg', age: 2 * DAY - 11 * MINUTE },
    ]),
    ...talk(MARTA, 109, [{ image: 'telas-35-1x1.svg', age: 6 * DAY }]),
    ...talk(MARTA, 122, [
      { from: 122, text: LONG_MESSAGES[0], age: 5 * DAY },
      { text: 'Látex. Los niños van a saltar igual.', age: 5 * DAY - 40 * MINUTE },
      { from: 122, text: LONG_MESSAGES[1], age: 4 * DAY },
    ]),
  ];
  // The drafts come grouped by conversation, so they are sorted by time before they get ids.
  // Without the sort, the last element wouldn't be the newest message and `before_id` would cut at
  // the wrong place. Drafts of equal age keep their order, because the sort is stable.
  return drafts
    .sort((a, b) => b.age - a.age)
    .map(({ from, to, text = '', image = null, age }, i): DirectMessage => {
      const created_at = ago(age);
      // Seeded messages count as read unless the sender's entry in `WAITING` has exactly this
      // text. For senders without an entry the lookup gives undefined, which also means read.
      const read = !WAITING[from]?.includes(text);
      return { id: i + 1, from, to, message: text, image, created_at, read };
    });
}

/** Creates a sample conversation. Messages without `from` are from `me`. */
const talk = (me: number, other: number, lines: Partial<Draft>[]): Draft[] =>
  lines.map((line) => ({ age: 0, from: me, to: line.from === other ? me : other, ...line }));

/**
 * Object keys are strings, so the sender's id is turned back into a number. The texts are one
 * minute apart in reading order: the first is 50 minutes old, the second 49.
 */
const waitingMessages = () =>
  Object.entries(WAITING).flatMap(([from, texts]) =>
    texts.map((text, i) => ({ from: Number(from), to: MARTA, text, age: (50 - i) * MINUTE })),
  );

/** Creates a conversation of several years, with new messages every three days. */
function longFriendship(me: number, friend: number, count: number): Draft[] {
  const lines: Draft[] = [];
  // Goes back in time from two days ago. The index into the ten exchanges rises by one each round,
  // since 3 * 7 = 21: day 2 gives 4, day 5 gives 5, day 8 gives 6. All ten are thus used before
  // one repeats.
  for (let day = 2; lines.length < count; day += 3) {
    const exchange = EXCHANGES[(day * 7) % EXCHANGES.length]!;
    // Holds for every fifth exchange, first on day 11, whose picture is "obra-11-1x1.svg". The
    // picture goes with the last line of the exchange.
    const image = day % 5 === 1 ? `obra-${day}-${['4x5', '3x2', '1x1'][day % 3]}.svg` : undefined;
    exchange.forEach((line, i) => {
      // The mark decides the direction and is then cut from the text. Later lines get a smaller
      // age, three minutes less each, so that sorting keeps the exchange in order.
      const mine = line.startsWith('>');
      lines.push({
        from: mine ? me : friend,
        to: mine ? friend : me,
        text: line.replace('>', ''),
        image: i === exchange.length - 1 ? image : undefined,
        age: day * DAY - i * 3 * MINUTE,
      });
    });
  }
  // Whole exchanges are added, so the last one can go past `count`. For 2000 the loop makes 2004
  // lines, and the four that are cut belong to the oldest exchange.
  return lines.slice(0, count);
}

/** Sends a direct message, and notifies the recipient. */
export function sendDirect(
  world: World,
  from: number,
  to: number,
  message: string,
  image: string | null = null,
): DirectMessage {
  const { messages, members, chat } = world;
  // Relies on the last message having the highest id, so messages may only be appended. The first
  // message in an empty array gets id 1.
  const id = (messages.at(-1)?.id ?? 0) + 1;
  const created_at = ago();
  const sent = { id, from, to, message, image, created_at, read: false };
  messages.push(sent);
  chat.lastActive.set(from, created_at);
  const name = members.find(({ person_id }) => person_id === from)?.name;
  // `destino_id` is the sender's id, by which `readAlong` later finds the notification. A picture
  // without text gets a fixed sentence, since the message is then empty.
  notify(world, to, {
    tipo: 'mensaje',
    destino_id: from,
    titulo: `Mensaje de ${name}`,
    texto: message || 'Te envió una foto.',
  });
  return sent;
}

/** Sends a reply from the member who replies to every message. */
export function answerTo(world: World, to: number): DirectMessage {
  const said = world.messages.filter((one) => one.from === TALKATIVE && one.to === to).length;
  return sendDirect(world, TALKATIVE, to, ANSWERS[(said - 1) % ANSWERS.length]!);
}

/**
 * Matches both directions and keeps the array's order, so the result runs from oldest to newest.
 */
const between = ({ messages }: World, me: number, other: number) =>
  messages.filter(({ from, to }) => (from === me && to === other) || (from === other && to === me));

function messageRecord(
  c: Ctx,
  { id, from, message, image, created_at }: DirectMessage,
): MensajeDirecto {
  // A message has at most one picture, so the message's id can serve as the attachment's id too.
  const attachments = image ? [{ id, file_type: 'image', path: imageAddress(c, image) }] : [];
  return { id, outgoing_person_id: from, message, attachments, created_at };
}

export function paths(api: Api) {
  api.get('/velmora/mensajes', (c) => {
    const world = c.get('world');
    const me = c.get('account').personId;
    // Members without any messages are listed too, with a null `last_message` and a `last_id` of
    // 0. That puts them after all real conversations, ordered by name.
    const rows = world.members
      .filter(({ person_id, demo }) => person_id !== me && !demo)
      .map(({ person_id, name, avatar }) => {
        const messages = between(world, me, person_id);
        const last = messages.at(-1);
        return {
          person_id,
          name,
          image_path: avatar,
          last_message: last ? { is_from_me: last.from === me, message: last.message } : null,
          unread_count: messages.filter(({ to, read }) => to === me && !read).length,
          last_id: last?.id ?? 0,
        };
      })
      .sort((a, b) => b.last_id - a.last_id || a.name.localeCompare(b.name));
    // `last_id` was needed for sorting only, and is taken out of the answer.
    return c.json({ person_id: me, data: rows.map(({ last_id, ...row }) => row) });
  });

  api.get('/velmora/mensajes/:id', (c) => {
    const me = c.get('account');
    const other = askedMember(c);
    // A limit that is missing, zero or not a number becomes 50. In the same way a missing
    // `before_id` becomes Infinity, which excludes no message.
    const limit = Number(c.req.query('limit')) || 50;
    const before = Number(c.req.query('before_id')) || Infinity;
    const older = between(c.get('world'), me.personId, other.person_id).filter(
      ({ id }) => id < before,
    );
    // Takes the newest of the remaining messages. With ids 1 to 120 in a conversation, the first
    // page has 71 to 120 and `next_before_id` 71; the request with that id then gets 21 to 70.
    const page = older.slice(-limit);
    // Marks only messages received by the reader; the other member's unread ones stay unread. The
    // objects are those in the world, so the change lasts beyond this request.
    for (const message of page) if (message.to === me.personId) message.read = true;
    readAlong(c.get('world'), me.personId, other.person_id);
    const has_more = older.length > page.length;
    return c.json({
      data: {
        messages: page.map((message) => messageRecord(c, message)),
        has_more,
        next_before_id: has_more ? page[0]!.id : null,
        participants: {
          [me.personId]: { name: `${me.name} ${me.lastname}` },
          [other.person_id]: { name: other.name },
        },
      },
    });
  });

  api.post('/velmora/mensajes/:id', async (c) => {
    const world = c.get('world');
    const me = c.get('account').personId;
    const { person_id } = askedMember(c);
    const { message = '', 'files[]': files } = c.get('body');
    const image = await keepImage(world, files?.[0]);
    // Spaces alone don't count as a message, but a picture without text is enough. The text itself
    // is stored untrimmed.
    if (!message.trim() && !image) refuse(422, 'Escribe un mensaje.');
    if (message.length > MOST_LETTERS) refuse(422, 'El mensaje es demasiado largo.');
    const sent = sendDirect(world, me, person_id, message, image);
    // The reply comes four seconds later, after this request has been answered, and only while the
    // world has `peopleReact` switched on.
    if (world.peopleReact && person_id === TALKATIVE) {
      setTimeout(() => answerTo(world, me), 4000);
    }
    return c.json({ data: messageRecord(c, sent) }, 201);
  });
}
