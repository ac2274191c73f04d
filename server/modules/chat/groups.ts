/*
 * Serves chat groups: listing, creating and editing them, and managing their members and admins.
 * Handlers for a single group get it through `ownGroup` or `managedGroup`, which refuse the
 * request before anything is changed. They then change the group object in place, and
 * `groupRecord` turns it into what the current user may see, with the last message and unread
 * count from `latestIn`. Functions that change membership keep an admin in each group that still
 * has members.
 */
import type { ChatGroup } from '@/corvane/kit/messaging/records';

import { isIn, isUnread, type Group, type Message, type Room } from './rooms';
import { checkFields, found, isBlank, nextId, refuse } from '../../answers';
import { serverTime } from '../../clock';
import type { Api, Ctx, World } from '../../types';
import { imageAddress, keepImage } from '../images';

/** The last message of a chat, and the number of messages that the user `me` hasn't read. */
export function latestIn({ chat }: World, me: number, room: Room) {
  // Walks through all messages of all chats on each call, so listing groups does this once per
  // group. The last match counts as the latest, which relies on messages being stored oldest
  // first.
  const messages = chat.messages.filter((message) => isIn(room, message));
  const last = messages.at(-1);
  return {
    last_message: last ? lastMessage(last) : null,
    unread_count: messages.filter((message) => isUnread(message, me)).length,
  };
}

/**
 * Text wins over attachments. Without text, the first attachment decides: 'image/svg+xml' gives
 * 'Photo', while 'application/pdf' isn't in the table and gives 'File'. With neither, the preview
 * is empty.
 */
function lastMessage({ message, attachments, person, created_at }: Message) {
  const kind = attachments[0]?.mime_type?.split('/')[0] ?? '';
  const file = { image: 'Photo', video: 'Video', audio: 'Voice message' }[kind] ?? 'File';
  return {
    message: message || (attachments.length ? file : ''),
    sender_name: person?.name,
    created_at,
  };
}

function groupRecord(c: Ctx, group: Group): ChatGroup {
  // These four are taken out so that `...record` doesn't send them as they are. The first three
  // come back in derived form, and `order` is left out.
  const { members, admins, photo, order, ...record } = group;
  const me = c.get('account').personId;
  return {
    ...record,
    photo_url: imageAddress(c, photo),
    member_count: members.length,
    current_user_is_admin: admins.includes(me),
    ...latestIn(c.get('world'), me, { group: group.id }),
  };
}

function ownGroup(c: Ctx): Group {
  const { groups } = c.get('world').chat;
  const group = groups.find(({ id }) => id === Number(c.req.param('id')));
  // A group that doesn't exist and one the user isn't in get the same answer. `refuse` doesn't
  // return, so `group` is defined below.
  if (!group?.members.includes(c.get('account').personId)) refuse(404, 'Group not found.');
  return group;
}

function managedGroup(c: Ctx): Group {
  // Membership is checked first: an outsider gets the 404 of `ownGroup`, and only members get as
  // far as the 403.
  const group = ownGroup(c);
  if (!group.admins.includes(c.get('account').personId)) {
    refuse(403, 'Only group admins can do this.');
  }
  return group;
}

/**
 * Looks among the members of this group, not among all people, so a role can't be given to someone
 * outside it.
 */
const memberOf = (c: Ctx, group: Group) =>
  found(group.members.find((id) => id === Number(c.req.param('person'))));

/** Creates a chat group without a description and photo. */
export function addGroup(
  { chat }: World,
  about: Pick<Group, 'name' | 'members' | 'admins' | 'order'>,
): Group {
  const group: Group = {
    id: nextId(chat.groups),
    description: '',
    photo: null,
    created_at: serverTime(),
    updated_at: serverTime(),
    ...about,
  };
  chat.groups.push(group);
  return group;
}

export function takeOut(group: Group, person: number) {
  // Members must be filtered before the successor is picked, or the person leaving could become
  // admin again. With members 104, 201 and 202 and admin 104, taking out 104 leaves 201 as admin.
  // After the last member both lists are empty.
  group.members = group.members.filter((id) => id !== person);
  group.admins = group.admins.filter((id) => id !== person);
  // A group always needs an admin: when the last one leaves, the first member takes over.
  if (!group.admins.length) group.admins = group.members.slice(0, 1);
}

/** Filters the ids of a request: only those of chat users are kept. */
export const peopleIn = ({ chat }: World, ids: unknown): number[] =>
  Array.isArray(ids)
    ? chat.people.flatMap(({ person_id }) => (ids.includes(person_id) ? [person_id] : []))
    : [];

export function groupPaths(api: Api) {
  api.get('/admin/chat/groups', (c) => {
    const own = c
      .get('world')
      .chat.groups.filter(({ members }) => members.includes(c.get('account').personId));
    return c.json({ data: own.map((group) => groupRecord(c, group)) });
  });

  api.post('/admin/chat/groups', (c) => {
    const world = c.get('world');
    const { name, member_ids } = c.get('body');
    const me = c.get('account').personId;
    // The creator is removed here because they are put first in `members` below. Sending only
    // one's own id therefore counts as inviting nobody.
    const invited = peopleIn(world, member_ids).filter((id) => id !== me);
    checkFields({
      name: isBlank(name) && 'The name field is required.',
      member_ids: !invited.length && 'Choose at least one member.',
    });
    const group = addGroup(world, {
      name: name.trim(),
      members: [me, ...invited],
      admins: [me],
    });
    return c.json({ data: groupRecord(c, group) }, 201);
  });

  api.get('/admin/chat/groups/:id', (c) => c.json(groupRecord(c, ownGroup(c))));

  api.put('/admin/chat/groups/:id', (c) => {
    const group = managedGroup(c);
    const { name, description } = c.get('body');
    // A field is false when it passes and a message when it fails. The blank check comes first, so
    // the length is read only from a name that is there; 100 characters pass, 101 don't.
    checkFields({
      name:
        (isBlank(name) && 'The name field is required.') ||
        (name.length > 100 && 'The name may not be longer than 100 characters.'),
    });
    // A request without a description clears the old one, so callers must send both fields each
    // time.
    Object.assign(group, { name, description: description ?? '', updated_at: serverTime() });
    return c.json(groupRecord(c, group));
  });

  api.post('/admin/chat/groups/:id/photo', async (c) => {
    const group = managedGroup(c);
    const photo = await keepImage(c.get('world'), c.get('body')?.photo);
    // Refusing before the assignment keeps the old photo when the upload isn't an image.
    if (!photo) refuse(422, 'The photo must be an image.');
    group.photo = photo;
    return c.json({ photo_url: imageAddress(c, photo) });
  });

  api.get('/admin/chat/groups/:id/members', (c) => {
    const { members, admins } = ownGroup(c);
    const { people, online } = c.get('world').chat;
    // Rows come in the order of `people`, not in the order in which members joined.
    const rows = people.filter(({ person_id }) => members.includes(person_id));
    return c.json({
      members: rows.map(({ person_id, name, lastname, email, image_path }) => ({
        person_id,
        full_name: `${name} ${lastname}`,
        name,
        lastname,
        email,
        avatar_url: imageAddress(c, image_path ?? null),
        is_admin: admins.includes(person_id),
        online: online.has(person_id),
      })),
      current_user_is_admin: admins.includes(c.get('account').personId),
    });
  });

  api.post('/admin/chat/groups/:id/members', (c) => {
    const group = managedGroup(c);
    const invited = peopleIn(c.get('world'), c.get('body').member_ids);
    checkFields({ member_ids: !invited.length && 'Choose at least one member.' });
    // The set drops people who are already in, and those keep their place. Order matters, since
    // `takeOut` promotes the first member.
    group.members = [...new Set([...group.members, ...invited])];
    return c.json({ success: true });
  });

  api.put('/admin/chat/groups/:id/members/:person/role', (c) => {
    const group = managedGroup(c);
    const person = memberOf(c, group);
    // Leaving the person out first means promoting an admin again doesn't list them twice. With
    // admins 104 and 203, demoting 203 leaves 104, and demoting 104 after that is refused. Each
    // role other than 'admin' counts as a demotion.
    const others = group.admins.filter((id) => id !== person);
    const promoted = c.get('body').role === 'admin';
    if (!promoted && !others.length) refuse(422, 'A group needs an admin.');
    group.admins = promoted ? [...others, person] : others;
    return c.json({ success: true });
  });

  api.delete('/admin/chat/groups/:id/members/:person', (c) => {
    const group = managedGroup(c);
    // Admins can also take themselves out this way; `takeOut` then finds a successor if needed.
    takeOut(group, memberOf(c, group));
    return c.json({ success: true });
  });

  api.post('/admin/chat/groups/:id/leave', (c) => {
    takeOut(ownGroup(c), c.get('account').personId);
    return c.json({ success: true });
  });
}
