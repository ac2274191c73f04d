import type { Api } from '../types';

export type Task = { id: number; name: string; description: string; priority: string };

export const seed = (): Task[] => [];

export function paths(api: Api) {
  api.post('/admin/task', (c) => {
    const { tasks } = c.get('world');
    const task = { ...c.get('body'), id: tasks.length + 1 };
    tasks.push(task);
    return c.json({ data: task });
  });
}
