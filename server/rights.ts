import { refuse } from './answers';
import type { Ctx } from './types';

const SUPER_ADMIN = 21;
const MAY_MANAGE_ROLES = [1, 14, 18, 21, 23];

export const isSuperAdmin = (c: Ctx): boolean => c.get('account').roleId === SUPER_ADMIN;

/** Ends the request of anybody else. */
export function onlySuperAdmin(c: Ctx): void {
  if (!isSuperAdmin(c)) refuse(403, 'This action is unauthorized.');
}

/** Ends the request of who may not change what roles allow. */
export function onlyRoleManagers(c: Ctx): void {
  if (!MAY_MANAGE_ROLES.includes(c.get('account').roleId ?? 0)) {
    refuse(403, 'This action is unauthorized.');
  }
}
