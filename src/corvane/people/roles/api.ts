/*
 * Reads the roles and saves changes to them. The full list of roles is the single source for
 * reads: one role is picked out of it, and it also serves to check whether a changed permission
 * was really stored. A permission is saved through one of two endpoints, depending on whether the
 * role already has a stored row for the module.
 */
import { recordIn } from '@/core/api/answers';
import { carryOut } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { createOnce } from '@/corvane/kit/data/create-once';
import { listOf } from '@/corvane/kit/data/list-of';

import { isGranted, keyOfRow, permsOf, type Right, type Role, type RolePermission } from './role';

const ALL_ROLES = 'admin/roles?per_page=all';

export const fetchRoles = async (): Promise<Role[]> => listOf((await api.get(ALL_ROLES)).data);

/** Finds a role in the list of all roles, because there is no endpoint for a single one. */
export async function fetchRole(id: number | string): Promise<Role | null> {
  // Compared as text, so an id of "7" finds the role with the number 7. Null means that no role in
  // the list has this id.
  return (await fetchRoles()).find((role) => String(role.id) === String(id)) ?? null;
}

export async function updateRolePermission(
  roleId: number | string,
  permissionId: number,
  right: Right,
  value: 0 | 1,
): Promise<void> {
  await api.post('admin/roles/permissions', {
    role_id: Number(roleId),
    permission_id: permissionId,
    permission: right,
    permission_value: value,
  });
}

type BulkUpdate = { module_id: number; permission: Right; value: 0 | 1 };

/** Sets permissions for modules that the role has no stored row for. */
export async function updateRolePermissionsBulk(
  roleId: number | string,
  updates: BulkUpdate[],
): Promise<void> {
  await api.post('admin/roles/bulk-permissions', { role_id: Number(roleId), updates });
}

/** Saves one permission of a role in one module. */
export async function saveRight(
  role: Role,
  row: RolePermission,
  right: Right,
  value: 0 | 1,
): Promise<void> {
  const { id, module_id } = row;
  // A row with an id is updated in place. One without is addressed by its module instead, and if
  // it has no module either, the error is thrown before anything is sent.
  const send = async () => {
    if (id != null) return updateRolePermission(role.id, id, right, value);
    if (module_id == null) throw new Error('The row names no module.');
    await updateRolePermissionsBulk(role.id, [{ module_id, permission: right, value }]);
  };
  // Looks for the same role and row in a freshly read list. Turning a right off gives value 0,
  // which counts as stored when the row is there and the right isn't granted. If the row is
  // missing, the answer is no for either value.
  const isStored = (body: unknown) => {
    const now = listOf<Role>(body).find((one) => one.id === role.id);
    const found = now && permsOf(now).find((one) => keyOfRow(one) === keyOfRow(row));
    return !!found && isGranted(found, right) === !!value;
  };
  await carryOut(ALL_ROLES, send, isStored);
}

export async function createRole(name: string, group: 'client' | null): Promise<void> {
  // The same object is posted and given to createOnce as what was sent, so the two can't drift
  // apart.
  const role = { name, status: 1, group };
  await createOnce<Role>({
    kind: 'role',
    sent: role,
    make: async () => recordIn((await api.post('admin/role', role)).data),
    list: fetchRoles,
    inWords: (row) => [row.name, row.group],
  });
}
