import { isRecord, OddAnswer, recordsOf, rowsOf, textOf } from '@/core/api/answers';
import { carryOut, deleteRecord } from '@/core/api/carry-out';
import { api, UPLOAD } from '@/core/api/client';
import { path } from '@/core/api/path';
import { appendFile } from '@/core/device/file-part';
import type { FilePart } from '@/core/device/files';
import type { ChatGroup, Id } from '@/corvane/kit/messaging/records';

import { adminsFirst, type GroupMember } from './group';

type GroupProfile = { group: ChatGroup; members: GroupMember[]; isAdmin: boolean };

export async function loadGroup(id: string): Promise<GroupProfile> {
  const [about, inside] = await Promise.all([
    api.get(path`admin/chat/groups/${id}`),
    api.get(path`admin/chat/groups/${id}/members`),
  ]);
  const group = about.data as ChatGroup;
  if (!isRecord(about.data) || group.id == null) throw new OddAnswer();
  const { members, current_user_is_admin } = isRecord(inside.data) ? inside.data : {};
  return {
    group,
    members: adminsFirst(recordsOf<GroupMember>(members)),
    isAdmin: (current_user_is_admin ?? group.current_user_is_admin) === true,
  };
}

export const saveGroupInfo = (id: string, info: { name: string; description: string }) =>
  api.put(path`admin/chat/groups/${id}`, info);

/** Gives the address of the photo, as far as the server tells it. */
export async function sendGroupPhoto(id: string, photo: FilePart): Promise<string> {
  const form = new FormData();
  await appendFile(form, 'photo', photo);
  const { data } = await api.post(path`admin/chat/groups/${id}/photo`, form, UPLOAD);
  const inner = isRecord(data) && isRecord(data.data) ? data.data : {};
  return textOf(isRecord(data) && data.photo_url) || textOf(inner.photo_url);
}

export const addMembers = (id: string, member_ids: number[]) =>
  api.post(path`admin/chat/groups/${id}/members`, { member_ids });

export const setMemberRole = (id: string, person: Id, role: 'admin' | 'member') =>
  api.put(path`admin/chat/groups/${id}/members/${person}/role`, { role });

export const removeMember = (id: string, person: Id) =>
  deleteRecord(path`admin/chat/groups/${id}/members/${person}`);

/** When the server doesn't confirm it, one's own groups tell. */
export const leaveGroup = (id: string): Promise<void> =>
  carryOut(
    'admin/chat/groups',
    () => api.post(path`admin/chat/groups/${id}/leave`, {}),
    (now) => rowsOf<ChatGroup>(now).every((group) => String(group.id) !== id),
  );
