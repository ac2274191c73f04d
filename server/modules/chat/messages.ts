/*
 * Serves the messages of a chat and stores what a user sends to it. A request first goes through
 * `roomFor`, which turns the ids it carries into a room and refuses it unless the signed-in person
 * belongs there. Reading then cuts a page from the world's message list, while sending appends to
 * that list. Stored attachment URLs have no origin, so messages pass through `addressed` on their
 * way out.
 */
import { keepSent } from './files';
import { react } from './reactions';
import { isIn, markRead, membersOf, personOf, sendMessage, type Message, type Room } from './rooms';
import { allSent, refuse } from '../../answers';
import type { Api, Ctx } from '../../types';

/** A message as sent to the app, with absolute URLs of its attachments. */
export const addressed = (message: Message, origin: string): Message => ({
  ...message,
  attachments: message.attachments.map((file) => ({ ...file, url: origin + file.url })),
});

const originOf = (c: Ctx) => new URL(c.req.url).origin;

/**
 * A truthy `group` wins over `person`. A missing person becomes NaN, which matches nobody and is
 * refused like an unknown id.
 */
function roomFor(c: Ctx, { group, person }: { group?: unknown; person?: unknown }): Room {
  const world = c.get('world');
  const me = c.get('account').personId;
  const room: Room = group ? { group: Number(group) } : { between: [me, Number(person)] };
  // `membersOf` returns a pair just as it was given, so the membership check alone would accept a
  // person who doesn't exist. An unknown group needs no test here, because it has no members.
  const known = 'group' in room || personOf(world, room.between[1]);
  if (!known || !membersOf(world, room).includes(me)) refuse(404, 'Chat not found.');
  return room;
}

/** A page of messages, oldest first: the newest ones, or those before the message `before_id`. */
function messagePage(c: Ctx, room: Room) {
  const world = c.get('world');
  const limit = Math.min(100, Number(c.req.query('limit')) || 40);
  const before = Number(c.req.query('before_id')) || Infinity;
  const older = world.chat.messages.filter((one) => one.id < before && isIn(room, one));
  const page = older.slice(-limit);
  // With 95 messages and a limit of 40, the pages hold 40, 40 and 15, and the last one has a null
  // `next_before_id`.
  const has_more = older.length > page.length;
  const people = membersOf(world, room).flatMap((id) => personOf(world, id) ?? []);
  return {
    messages: page.map((message) => addressed(message, originOf(c))),
    has_more,
    next_before_id: has_more ? page[0]!.id : null,
    participants: people.map(({ person_id, name, lastname, image_path }) => ({
      id: person_id,
      name,
      lastname,
      image_path,
    })),
  };
}

export function messagePaths(api: Api) {
  api.get('/admin/chat/group/:id/messages', (c) => {
    const room = roomFor(c, { group: c.req.param('id') });
    const { groups } = c.get('world').chat;
    // The group exists at this point, since `roomFor` found the user among its members.
    const { id, name, photo } = groups.find((one) => one.id === Number(c.req.param('id')))!;
    return c.json({ ...messagePage(c, room), group: { id, name, image_path: photo } });
  });

  api.get('/admin/chat/get-messages/:person', (c) =>
    c.json({ data: messagePage(c, roomFor(c, { person: c.req.param('person') })) }),
  );

  api.post('/admin/chat/send-message', async (c) => {
    const world = c.get('world');
    const { personId } = c.get('account');
    const { message = '', client_token, 'attachments[]': sent, ...to } = c.get('body');
    const room = roomFor(c, {
      group: to.chat_type === 'group' && to.chat_group_id,
      person: to.incoming_person_id,
    });
    const files = allSent(sent).filter((one): one is File => one instanceof File);
    if (!message.trim() && !files.length) refuse(422, 'Write a message.');
    if (files.length > 10) refuse(422, 'Send at most 10 files at once.');
    // This wait has to stay before the search for a stored message. From that search to
    // `sendMessage` nothing is awaited, so two requests with the same token can't both miss it and
    // store a message each.
    const attachments = await keepSent(world, files);
    // A retry with the same `client_token` gets the stored message, and no second one is sent.
    const stored = world.chat.messages.findLast(
      (one) =>
        !!client_token &&
        one.client_token === client_token &&
        one.person_id === personId &&
        isIn(room, one),
    );
    if (stored) return c.json({ data: addressed(stored, originOf(c)) });
    markRead(world, personId, room);
    const created = sendMessage(world, personId, room, message, { client_token, attachments });
    // Not awaited, because the reaction pauses for seconds between its steps and the sender's
    // answer shouldn't wait for it.
    if (world.peopleReact) void react(world, created);
    return c.json({ data: addressed(created, originOf(c)) }, 201);
  });
}
