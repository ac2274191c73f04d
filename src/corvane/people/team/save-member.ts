import { getWorkstationId } from '@/core/spaces/active-workstation';

import {
  assignNumber,
  createAdmin,
  fetchNumbersFor,
  isHeldBy,
  setWorkstations,
  updateAdmin,
} from './api';
import { payloadOf, type UserFormValues } from './user-form-values';

type MemberChanges = {
  values: UserFormValues;
  /** Where they may work, the first place first. */
  workstations: number[];
  /** The company number they are to have. Undefined leaves things as they are. */
  numberId?: number | null;
};

/**
 * Writes a member, then where they may work, then their number: the server takes each by itself, and
 * what was written stays when a later one fails. `onCreated` tells who a new member is, so that
 * another try goes on with them and makes no second one.
 */
export async function saveMember(
  id: number | undefined,
  { values, workstations, numberId }: MemberChanges,
  onCreated: (id: number) => void,
): Promise<void> {
  const payload = payloadOf(values, workstations);
  const created = id ? undefined : await createAdmin(payload);
  const memberId = id ?? created?.id;
  if (!memberId) return;
  if (created) onCreated(memberId);
  if (!created || created.found) await updateAdmin(memberId, payload);

  const active = getWorkstationId();
  const places = workstations.length > 0 || !active ? workstations : [active];
  if (places.length > 0) await setWorkstations(memberId, places);
  if (numberId !== undefined) await giveNumber(memberId, numberId);
}

/** Whoever has another number gives that back first. */
async function giveNumber(memberId: number, numberId: number | null): Promise<void> {
  const held = Number((await fetchNumbersFor(memberId)).find(isHeldBy(memberId))?.id) || null;
  if (held === numberId) return;
  if (held !== null) await assignNumber(held, null);
  if (numberId !== null) await assignNumber(numberId, memberId);
}
