import type { Stored } from '@/core/api/change-record';
import { getWorkstationId, inThisSpace } from '@/core/spaces/active-workstation';

import {
  assignNumber,
  createAdmin,
  fetchAdmin,
  fetchNumbersFor,
  numberIdOf,
  setWorkstations,
  updateAdmin,
} from './api';
import { payloadOf, valuesOf, type MemberFields } from './user-form-values';

/**
 * Reads and saves a staff member. Their data, their workstations and their phone number are three
 * separate requests. If a later one fails, the earlier ones stay stored.
 */
export const memberRecord = (id: number): Stored<MemberFields> => ({
  name: `team member ${id}`,
  read: async () => {
    const [member, numbers] = await Promise.all([fetchAdmin(id), fetchNumbersFor(id)]);
    return member && { ...valuesOf(member), numberId: numberIdOf(id, numbers) };
  },
  write: async (fields) => {
    const letIn = inThisSpace(giveAccess);
    const connect = inThisSpace(giveNumber);
    await updateAdmin(id, payloadOf(fields));
    await letIn(id, fields);
    if (fields.numberId !== undefined) await connect(id, fields.numberId);
  },
});

/** A new staff member who is stored, though their workstations or phone number may be missing. */
export type CreatedMember = { id: number; name: string; email: string };

/**
 * Creates a staff member, and passes the stored member to `onCreated`, so that a retry updates them
 * instead of creating a duplicate.
 */
export async function createMember(
  fields: MemberFields,
  created: CreatedMember | undefined,
  onCreated: (created: CreatedMember) => void,
): Promise<void> {
  const { name, email } = fields;
  // Updates the member that the last attempt created. If both the name and the e-mail have changed
  // since, the form is for a different person.
  if (created && (created.name === name || created.email === email)) {
    return void (await memberRecord(created.id).write(fields));
  }
  const correct = inThisSpace((id: number) => memberRecord(id).write(fields));
  const letIn = inThisSpace(giveAccess);
  const { id, found } = await createAdmin(payloadOf(fields));
  if (!id) return;
  onCreated({ id, name, email });
  await (found ? correct(id) : letIn(id, fields));
}

async function giveAccess(id: number, { workstations }: MemberFields): Promise<void> {
  const active = getWorkstationId();
  const places = workstations.length > 0 || !active ? workstations : [active];
  if (places.length > 0) await setWorkstations(id, places);
}

/** Assigns a company phone number to a staff member, after releasing the one they have. */
async function giveNumber(memberId: number, numberId: number | null): Promise<void> {
  const assign = inThisSpace(assignNumber);
  const held = numberIdOf(memberId, await fetchNumbersFor(memberId));
  if (held === numberId) return;
  if (held !== null) await assign(held, null);
  if (numberId !== null) await assign(numberId, memberId);
}
