/*
 * Stores the roles with a permission row per module, lets role managers edit them, and answers the
 * question of whether the signed-in user has a right. The seed spells rights as short strings and
 * turns them into rows of 1 and 0, which are what the checks read from then on. Edits change those
 * stored rows in place, and may looks them up on each call, so a changed right applies from the
 * next check without a new sign-in.
 */
import type { Role, RolePermission } from '@/corvane/people/roles/role';

import { checkFields, found, isBlank, nextId, refuse } from '../answers';
import { FIRM_ROLES } from '../books/firm-roles';
import { listAnswer, sentFields } from '../firm-records';
import { onlyRoleManagers } from '../rights';
import type { Api, Ctx } from '../types';

/**
 * The order matters: a module's id is its position plus 1, both in the stored rows and in may.
 * Inserting or moving an entry shifts the ids of those after it, so new modules belong at the end.
 */
const MODULES = [
  ['opportunities', 'Opportunities'],
  ['estimates', 'Estimates'],
  ['orders', 'Orders'],
  ['chat_internal', 'Team chat'],
  ['invoices', 'Invoices'],
  ['companies', 'Companies'],
  ['tasks', 'Tasks'],
  ['work_orders', 'Work orders'],
  ['chat', 'Communications'],
  ['email', 'Email'],
  ['time_tracking', 'Time tracking'],
  ['production_calendar', 'Production calendar'],
  ['inventory', 'Inventory'],
  ['vendors', 'Vendors'],
  ['file_manager', 'Files'],
  ['transactions', 'Transactions'],
] as const;

/**
 * A module left out of a set means no rights to it at all.
 */
type Rights = Partial<Record<(typeof MODULES)[number][0], string>>;

const IN_THE_SHOP: Rights = {
  orders: 'ru',
  chat_internal: 'cr',
  tasks: 'cru',
  work_orders: 'ru',
  chat: 'cr',
  time_tracking: 'cr',
  production_calendar: 'r',
  inventory: 'ru',
  file_manager: 'r',
};
/**
 * Role 14 spreads this over IN_THE_SHOP, so where both name a module, this one wins: orders
 * becomes 'cru' instead of 'ru', while inventory keeps its 'ru'.
 */
const WITH_CUSTOMERS: Rights = {
  opportunities: 'cru',
  estimates: 'cru',
  orders: 'cru',
  chat_internal: 'cr',
  invoices: 'cr',
  companies: 'crud',
  tasks: 'crud',
  chat: 'cr',
  email: 'crud',
  time_tracking: 'cr',
  file_manager: 'cru',
};

/** Each role's permissions by module: c(reate), r(ead), u(pdate) and d(elete). */
const RIGHTS: Record<number, Rights> = {
  7: IN_THE_SHOP,
  8: IN_THE_SHOP,
  9: IN_THE_SHOP,
  10: IN_THE_SHOP,
  11: { ...IN_THE_SHOP, orders: 'cru', vendors: 'r' },
  14: { ...IN_THE_SHOP, ...WITH_CUSTOMERS, work_orders: 'crud', production_calendar: 'crud' },
  20: WITH_CUSTOMERS,
  21: Object.fromEntries(MODULES.map(([slug]) => [slug, 'crud'])),
};

export const seed = (): Role[] =>
  FIRM_ROLES.map((role) => ({
    ...role,
    status: 1,
    rolePermissions: MODULES.map(([slug, name], i) => {
      // A role without an entry in RIGHTS gets 0 everywhere. For 'ru', r and u give 1, and c and d
      // give 0.
      const has = (right: string) => (RIGHTS[role.id]?.[slug]?.includes(right) ? 1 : 0);
      // Role 7 at index 2 gets the id 702 and module_id 3. The factor 100 keeps the roles' ids
      // apart as long as there are at most 100 modules.
      return {
        id: role.id * 100 + i,
        module_id: i + 1,
        module: { slug, name },
        c: has('c'),
        r: has('r'),
        u: has('u'),
        d: has('d'),
      };
    }),
  }));

/** Finds a permission of the role whose id is in the request body. */
function askedRow(c: Ctx, isIt: (row: RolePermission) => boolean): RolePermission {
  // The ids are compared strictly, so role_id must arrive as a number. The row is then searched
  // within that role alone.
  const { role_id } = c.get('body');
  const role = found(c.get('world').rolePermissions.find(({ id }) => id === role_id));
  return found(role.rolePermissions?.find(isIt));
}

type Slug = (typeof MODULES)[number][0];

/** Whether the signed-in user may create, read, update or delete the records of a module. */
export function may(c: Ctx, right: 'c' | 'r' | 'u' | 'd', slug: Slug): boolean {
  // An account whose role isn't found has no rights, since the chain below ends in false.
  const role = c.get('world').rolePermissions.find(({ id }) => id === c.get('account').roleId);
  const module = MODULES.findIndex(([name]) => name === slug) + 1;
  // Number lets a stored '1' count like 1, because the edit routes store values as they were sent.
  return !!role?.rolePermissions?.some(
    (row) => row.module_id === module && Number(row[right]) === 1,
  );
}

/** Whether the signed-in user may see what customers pay. */
export const seesAmounts = (c: Ctx): boolean => may(c, 'r', 'invoices');

/** Rejects users who may not see amounts. Without the amounts, the app would show zeros. */
export function onlyWithAmounts(c: Ctx): void {
  // Depends on the right to read invoices: role 20 passes with its 'cr', while role 7 has no entry
  // for invoices and is refused.
  if (!seesAmounts(c)) refuse(403, 'Amounts are hidden for your account.');
}

export function paths(api: Api) {
  api.get('/admin/roles/role-permissions', (c) => {
    const asked = Number(c.req.query('role_id'));
    // An unknown role gives an empty list rather than an error.
    const role = c.get('world').rolePermissions.find(({ id }) => id === asked);
    return c.json({ data: role?.rolePermissions ?? [] });
  });
  api.get('/admin/roles', (c) => listAnswer(c, c.get('world').rolePermissions));

  api.post('/admin/role', (c) => {
    // Runs before the body is looked at, so others learn nothing about which names are taken.
    onlyRoleManagers(c);
    const roles = c.get('world').rolePermissions;
    const { name, status, group } = sentFields(c);
    // A blank name is reported before a taken one. Names are compared exactly, so a difference in
    // case makes a new name.
    checkFields({
      name:
        (isBlank(name) && 'The name field is required.') ||
        (roles.some((role) => role.name === name) && 'The name has already been taken.'),
    });
    // A new role has no permissions. A module's row is only stored once its first permission is
    // granted.
    const rolePermissions = MODULES.map(([slug, label], i) => ({
      module_id: i + 1,
      module: { slug, name: label },
      c: 0,
      r: 0,
      u: 0,
      d: 0,
    }));
    const role = { id: nextId(roles), name, status, group, rolePermissions };
    roles.push(role);
    return c.json({ data: role });
  });

  api.post('/admin/roles/permissions', (c) => {
    onlyRoleManagers(c);
    const { permission_id, permission, permission_value } = c.get('body');
    // Matches by the row's own id, so it can't reach the rows of a new role, which have none yet.
    // The bulk route matches by module_id and can.
    const row = askedRow(c, ({ id }) => id === permission_id);
    return c.json({ data: Object.assign(row, { [permission]: permission_value }) });
  });
  api.post('/admin/roles/bulk-permissions', (c) => {
    onlyRoleManagers(c);
    const { role_id, updates } = c.get('body');
    // Updates are applied in order, so if a permission occurs twice, the later value stays.
    for (const { module_id, permission, value } of updates) {
      const row = askedRow(c, (one) => one.module_id === module_id);
      Object.assign(row, { id: role_id * 100 + module_id, [permission]: value });
    }
    return c.json({ success: true });
  });
}
