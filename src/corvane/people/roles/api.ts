import { api } from '@/core/api/client';
import { createOnce } from '@/corvane/kit/data/create-once';
import { recordIn } from '@/corvane/kit/data/created-record';
import { listOf } from '@/corvane/kit/data/list-of';

import type { Right, Role, RolePermission } from './role';

export async function fetchRoles(): Promise<Role[]> {
  return listOf((await api.get('admin/roles', { params: { per_page: 'all' } })).data);
}

/** The server has no way to ask for one role alone. */
export async function fetchRole(id: number | string): Promise<Role | null> {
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

/** For modules that the role has no stored row for. */
export async function updateRolePermissionsBulk(
  roleId: number | string,
  updates: BulkUpdate[],
): Promise<void> {
  await api.post('admin/roles/bulk-permissions', { role_id: Number(roleId), updates });
}

/** Stores one right of one module. */
export async function saveRight(
  role: Role,
  { id, module_id }: RolePermission,
  right: Right,
  value: 0 | 1,
): Promise<void> {
  if (id != null) return updateRolePermission(role.id, id, right, value);
  if (module_id == null) throw new Error('The row names no module.');
  await updateRolePermissionsBulk(role.id, [{ module_id, permission: right, value }]);
}

export async function createRole(name: string, group: 'client' | null): Promise<void> {
  const role = { name, status: 1, group };
  await createOnce<Role>({
    kind: 'role',
    sent: role,
    make: async () => recordIn((await api.post('admin/role', role)).data),
    list: fetchRoles,
    inWords: (row) => [row.name, row.group],
  });
}
