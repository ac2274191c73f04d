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
  api.post('/admin/twilio/token', (c) => c.json({ token: `voice-${c.get('body').identity}` }));

  api.post('/admin/task', (c) => {
    const { tasks } = c.get('world');
    const task = { ...c.get('body'), id: tasks.length + 1 };
    tasks.push(task);
    return c.json({ data: task });
  });

  api.post('/admin/register-device-token', (c) => {
    const device = c.get('body');
    c.get('world').businessDevices.set(device.device_id, device);
    return c.json({ success: true });
  });
}
