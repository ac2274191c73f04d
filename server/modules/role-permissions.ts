import type { Api } from '../types';

type Right = 0 | 1;
export type RolePermission = {
  id: number;
  module_id: number;
  module: { slug: string; name: string };
  c: Right;
  r: Right;
  u: Right;
  d: Right;
};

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

/** What each role may do: a letter for each right it has, by module. */
const RIGHTS: Record<number, Partial<Record<(typeof MODULES)[number][0], string>>> = {
  7: {
    orders: 'ru',
    chat_internal: 'cr',
    tasks: 'cru',
    work_orders: 'ru',
    chat: 'cr',
    time_tracking: 'cr',
    production_calendar: 'r',
    inventory: 'ru',
    file_manager: 'r',
  },
  21: Object.fromEntries(MODULES.map(([slug]) => [slug, 'crud'])),
};

export function seed() {
  const rolePermissions = new Map<number, RolePermission[]>();
  for (const [role, rights] of Object.entries(RIGHTS)) {
    const rows = MODULES.map(([slug, name], i): RolePermission => {
      const has = (right: string): Right => (rights[slug]?.includes(right) ? 1 : 0);
      const id = Number(role) * 100 + i;
      const module = { slug, name };
      return { id, module_id: i + 1, module, c: has('c'), r: has('r'), u: has('u'), d: has('d') };
    });
    rolePermissions.set(Number(role), rows);
  }
  return rolePermissions;
}

export function paths(api: Api) {
  api.get('/admin/roles/role-permissions', (c) => {
    const rows = c.get('world').rolePermissions.get(Number(c.req.query('role_id')));
    return c.json({ data: rows ?? [] });
  });
}
