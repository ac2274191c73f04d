import { api } from '@/core/api/client';
import { makeOnce } from '@/core/api/make-once';
import { path } from '@/core/api/path';
import { isMadeSince } from '@/corvane/kit/data/created-record';
import { listOf } from '@/corvane/kit/data/list-of';

import type { Task, TaskBody } from './task';

export async function createTask(task: TaskBody): Promise<void> {
  await makeOnce<unknown, number>({
    what: ['task', task],
    make: () => api.post('admin/task', task),
    before: Date.now(),
    find: async (time) => {
      const { data } = await api.get('admin/tasks', { params: { per_page: 50, page: 1 } });
      return listOf<Task>(data).find(
        ({ name, created_at }) => name === task.name && isMadeSince(created_at, time),
      );
    },
  });
}

export async function updateTask(id: number, task: TaskBody): Promise<void> {
  await api.put(path`admin/task/${id}`, task);
}
