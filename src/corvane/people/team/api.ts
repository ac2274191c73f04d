import { recordIn, fieldsOf, isRecord, recordsOf } from '@/core/api/answers';
import { carryOut } from '@/core/api/carry-out';
import { api, UPLOAD } from '@/core/api/client';
import { path } from '@/core/api/path';
import { appendFile } from '@/core/device/file-part';
import type { FilePart } from '@/core/device/files';
import { inThisSpace } from '@/core/spaces/active-workstation';
import { createOnce } from '@/corvane/kit/data/create-once';
import { listOf } from '@/corvane/kit/data/list-of';
import type { CompanyNumber } from '@/corvane/live/phone/api';

import { fullName, memberPicture, type TeamMember } from './member';
import type { TeamMemberPayload } from './user-form-values';

/** Fetches the first 50 staff members, or the first 50 that match a search. */
export async function fetchAdmins(search = ''): Promise<TeamMember[]> {
  const text = search.trim();
  const { data: body } = text
    ? await api.get('admin/admins/search', { params: { per_page: 50, search: text } })
    : await api.get('admin/admins', { params: { per_page: 50 } });
  return adminsIn(body);
}

export function adminsIn(body: unknown): TeamMember[] {
  const { admins } = recordIn(body);
  const rows = isRecord(admins) ? admins.data : admins;
  return Array.isArray(rows) ? recordsOf(rows) : listOf(body);
}

/** Fetches a staff member. Resolves to null if there is none with this id. */
export async function fetchAdmin(id: number | string): Promise<TeamMember | null> {
  return adminIn((await api.get(path`admin/admin/${id}`)).data);
}

export function adminIn(body: unknown): TeamMember | null {
  const envelope = recordIn(body);
  const member = envelope.person ?? envelope.admin ?? envelope.user ?? envelope;
  if (!isRecord(member) || member.id == null) return null;
  const { assigned_workstations = null } = envelope;
  return {
    ...member,
    assigned_workstations: recordsOf(member.assigned_workstations ?? assigned_workstations),
  } as TeamMember;
}

type Created = {
  /** The new member's id. Missing if the response has none. */
  id?: number;
  /**
   * Whether the member was found in the list after a lost response. Some of the sent values may
   * then not be stored.
   */
  found: boolean;
};

export async function createAdmin(payload: TeamMemberPayload): Promise<Created> {
  const { name, lastname, email, phone } = payload;
  let found = true;
  const made = await createOnce<Partial<TeamMember>>({
    // The kind includes the name: a different name means a new person, not a corrected retry.
    kind: `team member ${name} ${lastname}`,
    sent: { name, lastname, email, phone },
    make: async () => {
      const { data } = fieldsOf((await api.post('admin/admin', payload)).data);
      const { person_id, id } = fieldsOf(data);
      found = false;
      return { id: Number(person_id ?? id) || undefined };
    },
    list: () => fetchAdmins(email),
    inWords: (row) => [fullName(row as TeamMember), row.email],
  });
  return { id: made.id, found };
}

export async function updateAdmin(id: number, payload: TeamMemberPayload): Promise<void> {
  await api.put(path`admin/admin/${id}`, payload);
}

export async function setWorkstations(id: number, workstation_ids: number[]): Promise<void> {
  await api.post(path`admin/admin/${id}/workstations`, { workstation_ids });
}

/** Fetches the company phone numbers that a staff member has or could be assigned. */
export async function fetchNumbersFor(personId: number): Promise<CompanyNumber[]> {
  const params = { person_id: personId };
  return listOf(
    (await api.get('admin/twilio/company-numbers/assignable-for-user', { params })).data,
  );
}

/** The company phone number that is assigned to a person. */
export const numberOf = (personId: number, numbers: CompanyNumber[]): CompanyNumber | undefined =>
  numbers.find(({ assigned_person_id }) => Number(assigned_person_id) === personId);

export const numberIdOf = (personId: number, numbers: CompanyNumber[]): number | null =>
  Number(numberOf(personId, numbers)?.id) || null;

/** Assigns a company phone number to a staff member. Null makes it a shared number. */
export async function assignNumber(numberId: number, personId: number | null): Promise<void> {
  await api.put(path`admin/twilio/company-numbers/${numberId}/assign-user`, {
    person_id: personId,
  });
}

export async function sendPhoto(member: TeamMember, photo: FilePart): Promise<void> {
  const form = new FormData();
  const store = inThisSpace(carryOut);
  form.append('person_id', String(member.id));
  await appendFile(form, 'image', photo);
  const hasAnother = (body: unknown) => {
    const now = adminIn(body);
    return !!now && memberPicture(now) !== memberPicture(member);
  };
  const send = () => api.post('admin/update-profile-img', form, UPLOAD);
  await store(path`admin/admin/${member.id}`, send, hasAnother);
}
