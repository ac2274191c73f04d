import { dataOf, recordsOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { httpStatus, isUnanswered } from '@/core/api/errors';
import { path } from '@/core/api/path';
import { createOnce } from '@/corvane/kit/data/create-once';
import { recordIn } from '@/corvane/kit/data/created-record';
import { listOf } from '@/corvane/kit/data/list-of';

import { isCompleted, type Task, type TaskBody, type TeamMember } from './task';

export const taskPath = (id: number): string => path`admin/task/${id}`;

/** So many of one name are looked at: the newest. */
const MOST_NAMESAKES = 5;

export async function createTask(task: TaskBody): Promise<void> {
  await createOnce({
    kind: 'task',
    sent: task,
    make: async () => recordIn<Sent>((await api.post('admin/task', task)).data),
    list: async () => {
      const { data } = await api.get('admin/tasks', { params: { per_page: 50, page: 1 } });
      const namesakes = listOf<Task>(data).filter(({ name }) => name === task.name);
      return Promise.all(namesakes.slice(0, MOST_NAMESAKES).map(({ id }) => readSent(id)));
    },
    inWords: ({ name, description }) => [name, description],
  });
}

type Sent = Task & Pick<TaskBody, 'assigned_user_ids'>;

/** A whole task, as it is sent: lists leave out some of it. */
async function readSent(id: number): Promise<Sent> {
  const task = dataOf<Task>((await api.get(taskPath(id))).data);
  return {
    ...task,
    assigned_user_ids: recordsOf<TeamMember>(task.assigned_persons).map(({ id }) => id),
  };
}

export async function updateTask(id: number, task: TaskBody): Promise<void> {
  await api.put(taskPath(id), task);
}

export async function completeTask(id: number): Promise<void> {
  try {
    await api.put(`${taskPath(id)}/complete`);
  } catch (failure) {
    // When the answer gets lost, the task tells whether it was done.
    const isDone = isUnanswered(failure) && (await readSent(id).then(isCompleted, () => false));
    if (!isDone) throw failure;
  }
}

export async function deleteTask(id: number): Promise<void> {
  try {
    await api.delete(taskPath(id));
  } catch (failure) {
    const isGone = isUnanswered(failure) && (await readSent(id).then(() => false, isMissing));
    if (!isGone) throw failure;
  }
}

const isMissing = (failure: unknown) => httpStatus(failure) === 404;
