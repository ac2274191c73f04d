import { refuse } from './answers';
import type { Ctx } from './types';

const SUPER_ADMIN = 21;
const MAY_MANAGE_ROLES = [1, 14, 18, 21, 23];

export const isSuperAdmin = (c: Ctx): boolean => c.get('account').roleId === SUPER_ADMIN;

/** Rejects the request unless the user is a super admin. */
export function onlySuperAdmin(c: Ctx): void {
  if (!isSuperAdmin(c)) refuse(403, 'This action is unauthorized.');
}

/** Rejects the request unless the user may change the permissions of roles. */
export function onlyRoleManagers(c: Ctx): void {
  if (!MAY_MANAGE_ROLES.includes(c.get('account').roleId ?? 0)) {
    refuse(403, 'This action is unauthorized.');
  }
}
