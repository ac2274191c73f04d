import type { Hono } from 'hono';

import type { Env } from '../stand-in';

export type Task = { id: number; name: string; description: string; priority: string };

export function seed() {
  return {
    tasks: [] as Task[],
    /** Where notices for business staff go, by device. */
    businessDevices: new Map<string, Record<string, unknown>>(),
  };
}

export function paths(api: Hono<Env>) {
  api.post('/admin/twilio/token', async (c) => {
    const { identity } = await c.req.json();
    return c.json({ token: `voice-${identity}` });
  });

  api.post('/admin/task', async (c) => {
    const { tasks } = c.get('world');
    const task = { ...(await c.req.json()), id: tasks.length + 1 };
    tasks.push(task);
    return c.json({ data: task });
  });

  api.post('/admin/register-device-token', async (c) => {
    const device = await c.req.json();
    c.get('world').businessDevices.set(device.device_id, device);
    return c.json({ success: true });
  });
}
