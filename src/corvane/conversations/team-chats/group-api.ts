/*
 * Reads a chat group with its members and sends changes to them. Most changes go through
 * `carryOut`, along with the path of a record and a check on its content, so that the outcome of
 * an unconfirmed request can be read from what the server holds. The checks therefore have to
 * recognize the finished change in the same response shape that the readers here expect.
 */
import { fieldsOf, isRecord, OddAnswer, recordsOf, rowsOf } from '@/core/api/answers';
import { carryOut, deleteRecord } from '@/core/api/carry-out';
import type { Stored } from '@/core/api/change-record';
import { api, UPLOAD } from '@/core/api/client';
import { path } from '@/core/api/path';
import { appendFile } from '@/core/device/file-part';
import type { FilePart } from '@/core/device/files';
import { inThisSpace } from '@/core/spaces/active-workstation';
import type { ChatGroup, Id } from '@/corvane/kit/messaging/records';

import { adminsFirst, type GroupMember } from './group';

type GroupProfile = { group: ChatGroup; members: GroupMember[]; isAdmin: boolean };

const groupPath = (id: string) => path`admin/chat/groups/${id}`;
const membersPath = (id: string) => path`admin/chat/groups/${id}/members`;

/**
 * Loads both parts at once, and fails if either does. The admin flag of the member list takes
 * precedence over the group's. Only a literal `true` counts, so a missing flag means no admin
 * rights.
 */
export async function loadGroup(id: string): Promise<GroupProfile> {
  const [group, inside] = await Promise.all([readGroup(id), api.get(membersPath(id))]);
  return {
    group,
    members: adminsFirst(membersIn(inside.data)),
    isAdmin: (fieldsOf(inside.data).current_user_is_admin ?? group.current_user_is_admin) === true,
  };
}

async function readGroup(id: string): Promise<ChatGroup> {
  const { data } = await api.get(groupPath(id));
  // A body without an id isn't a group. Throwing here keeps it from being shown or edited as one;
  // an id of 0 would pass.
  if (!isRecord(data) || data.id == null) throw new OddAnswer();
  return data as ChatGroup;
}

const membersIn = (body: unknown): GroupMember[] => recordsOf(fieldsOf(body).members);

export const groupRecord = (id: string): Stored<ChatGroup> => ({
  name: groupPath(id),
  read: () => readGroup(id),
  // A missing description is sent as an empty string, which clears it. A missing name stays
  // undefined and so drops out of the JSON.
  write: ({ name, description }) =>
    api.put(groupPath(id), { name: name?.trim(), description: description?.trim() ?? '' }),
});

/** Uploads a group's photo. `before` is the URL of the photo that it replaces. */
export const sendGroupPhoto = (id: string, photo: FilePart, before: string): Promise<void> =>
  carryOut(
    groupPath(id),
    async () => {
      const form = new FormData();
      // Bound to the current space before the file is read, so that switching spaces during that
      // wait doesn't redirect the upload.
      const post = inThisSpace(() => api.post(path`admin/chat/groups/${id}/photo`, form, UPLOAD));
      await appendFile(form, 'photo', photo);
      await post();
    },
    (now) => (fieldsOf(now).photo_url ?? '') !== before,
  );

export const addMembers = (id: string, member_ids: number[]): Promise<void> =>
  carryOut(
    membersPath(id),
    () => api.post(membersPath(id), { member_ids }),
    (now) => {
      // Converted to numbers because the server's ids may be strings. All requested members must
      // be present: for [7, 12], a list with only 7 isn't done.
      const inside = membersIn(now).map(({ person_id }) => Number(person_id));
      return member_ids.every((member) => inside.includes(member));
    },
  );

/**
 * Pass `person` as it came from the member record, since the check compares it without conversion.
 * A missing `is_admin` counts as the member role.
 */
export const setMemberRole = (id: string, person: Id, role: 'admin' | 'member'): Promise<void> =>
  carryOut(
    membersPath(id),
    () => api.put(path`admin/chat/groups/${id}/members/${person}/role`, { role }),
    (now) =>
      membersIn(now).some(
        ({ person_id, is_admin }) => person_id === person && !!is_admin === (role === 'admin'),
      ),
  );

export const removeMember = (id: string, person: Id) =>
  deleteRecord(path`admin/chat/groups/${id}/members/${person}`);

/** Leaves a group. If the request is unconfirmed, checks the user's list of groups. */
export const leaveGroup = (id: string): Promise<void> =>
  carryOut(
    'admin/chat/groups',
    () => api.post(path`admin/chat/groups/${id}/leave`, {}),
    (now) => rowsOf<ChatGroup>(now).every((group) => String(group.id) !== id),
  );
