import type { Hono } from 'hono';

import type { Env } from '../stand-in';

export type Task = { id: number; name: string; description: string; priority: string };

export function seed() {
  return { tasks: [] as Task[] };
}

export function paths(api: Hono<Env>) {
  api.post('/admin/task', (c) => {
    const { tasks } = c.get('world');
    const task = { ...c.get('body'), id: tasks.length + 1 };
    tasks.push(task);
    return c.json({ data: task });
  });
}
