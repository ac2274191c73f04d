import type { SignedInUser } from '@/core/session/types';

import { useAuth } from './use-auth';

const SUPER_ADMIN = 21;
const MAY_MANAGE_ROLES = [1, 14, 18, 21, 23];

/**
 * The id of the user's role. The server sends it in one of several fields, as a number or a string.
 */
export function roleIdFromUser(user: SignedInUser | null | undefined): number | null {
  if (!user) return null;
  const { person } = user;
  const named = [
    user.rol_id,
    user.role_id,
    (user.role ?? person?.role)?.id,
    person?.rol_id,
    person?.role_id,
  ].find((id: unknown) => typeof id === 'number' || (typeof id === 'string' && id.trim()));
  return named === undefined ? null : Number(named);
}

export const useRoleId = (): number | null => roleIdFromUser(useAuth().user);

export const useIsSuperAdmin = (): boolean => useRoleId() === SUPER_ADMIN;

/** Whether the user may create roles and change what they allow. */
export const useCanManageRoles = (): boolean => MAY_MANAGE_ROLES.includes(useRoleId() ?? 0);
