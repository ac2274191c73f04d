import type { Hono } from 'hono';

import type { Env } from '../stand-in';

export const seed = () => ({});

export function paths(api: Hono<Env>) {
  api.get('/admin/workstations/active', (c) =>
    c.json({ data: c.get('world').spaces.filter((space) => space.workstation_type) }),
  );
}
