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
 * A member, where they may work and their number: the server takes each by itself, and what was written
 * stays when a later one fails.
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

/** Who a new member is once they are stored, while something about them still isn't. */
export type CreatedMember = { id: number; name: string; email: string };

/** Tells by `onCreated` who they are, so that another try goes on with them and makes no second one. */
export async function createMember(
  fields: MemberFields,
  created: CreatedMember | undefined,
  onCreated: (created: CreatedMember) => void,
): Promise<void> {
  const { name, email } = fields;
  // With another name and address it is somebody else who is to be made now.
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

/** Whoever has another number gives that back first. */
async function giveNumber(memberId: number, numberId: number | null): Promise<void> {
  const assign = inThisSpace(assignNumber);
  const held = numberIdOf(memberId, await fetchNumbersFor(memberId));
  if (held === numberId) return;
  if (held !== null) await assign(held, null);
  if (numberId !== null) await assign(numberId, memberId);
}
