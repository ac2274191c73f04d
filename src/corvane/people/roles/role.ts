import { isRecord, recordsOf, textOf } from '@/core/api/answers';
import { counted } from '@/corvane/kit/format/words';

export const RIGHTS = ['c', 'r', 'u', 'd'] as const;
/** The permission to create, read, update or delete. */
export type Right = (typeof RIGHTS)[number];

/** A role's permissions in one module. The values are 0 or 1; some responses use booleans. */
export type RolePermission = Partial<Record<Right, number | boolean | null>> & {
  /** The row's id. Missing if the server has no row for this module yet. */
  id?: number | null;
  module_id?: number | null;
  module?: string | { label?: string | null; name?: string | null; slug?: string } | null;
};

export type Role = {
  id: number;
  name?: string | null;
  /** The kind of users who have the role: "client" for customers, any other value for staff. */
  group?: string | null;
  status?: number;
  rolePermissions?: RolePermission[] | null;
  /** `rolePermissions` under the name that some responses use. */
  role_permissions?: RolePermission[] | null;
  created_at?: string | null;
};

export const roleTitle = ({ id, name }: Role): string => name?.trim() || `Role #${id}`;

export const permsOf = (role: Role): RolePermission[] =>
  recordsOf(role.rolePermissions ?? role.role_permissions);

export function moduleLabel({ module, module_id }: RolePermission): string {
  const label = isRecord(module) ? (module.label ?? module.name) : module;
  return textOf(label) || `Module ${module_id ?? ''}`;
}

/** A unique key for a row, even before the server has stored it. */
export const keyOfRow = ({ module_id, id }: RolePermission): string =>
  `${module_id ?? `row ${id}`}`;

export const isGranted = (row: RolePermission, right: Right): boolean => Number(row[right]) === 1;

const rightsIn = (row: RolePermission) => RIGHTS.filter((right) => isGranted(row, right)).length;

/** The number of modules with any permission, such as "1 module granted". */
export function grantedModules(role: Role): string {
  const count = permsOf(role).filter((row) => rightsIn(row) > 0).length;
  return `${counted(count, 'module')} granted`;
}

const labels = new Intl.Collator();

export const rowsByLabel = (role: Role): RolePermission[] =>
  [...permsOf(role)].sort((a, b) => labels.compare(moduleLabel(a), moduleLabel(b)));

export function rightsSummary(rows: RolePermission[]): string {
  const counts = rows.map(rightsIn);
  const full = counts.filter((count) => count === RIGHTS.length).length;
  const partial = counts.filter((count) => count > 0).length - full;
  return `${rows.length} modules · ${full} full · ${partial} partial`;
}
