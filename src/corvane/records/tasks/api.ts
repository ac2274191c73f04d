import { dataOf, recordIn, recordOrNull, recordsOf } from '@/core/api/answers';
import { carryOut, deleteRecord } from '@/core/api/carry-out';
import type { Stored } from '@/core/api/change-record';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { getWorkstationId } from '@/core/spaces/active-workstation';
import { createOnce } from '@/corvane/kit/data/create-once';
import { listOf } from '@/corvane/kit/data/list-of';

import { isCompleted, type Task, type TaskBody, type TeamMember } from './task';

/** The endpoint that lists who can be assigned a task or work order of a workstation. */
export const assignablePath = (workstation: number): string =>
  path`admin/admins/active-to-tasks/${workstation}`;

export const taskPath = (id: number): string => path`admin/task/${id}`;

/** The task in a response, or null. */
export const selectTask = (body: unknown) => recordOrNull<Task>(body, 'task');

export const taskRecord = (id: number): Stored<Partial<Task>> => ({
  name: taskPath(id),
  read: async () => selectTask((await api.get(taskPath(id))).data),
  write: (task) => api.put(taskPath(id), taskBody(task)),
});

/** The request body for a task. It must have every field: an update replaces the whole task. */
export const taskBody = (task: Partial<Task>): TaskBody => ({
  name: task.name?.trim() ?? '',
  description: task.description?.trim() ?? '',
  priority: task.priority || 'Medium',
  status: task.status || 'Pending',
  workstation_id: task.workstation_id ?? getWorkstationId(),
  assigned_user_ids: assignedIds(task),
});

const assignedIds = ({ assigned_persons }: Partial<Task>) =>
  recordsOf<TeamMember>(assigned_persons).map(({ id }) => id);

/** How many of the newest tasks with the same name are fetched to check for a duplicate. */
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
    correct: async ({ id }) => void (await api.put(taskPath(id), task)),
  });
}

type Sent = Task & Pick<TaskBody, 'assigned_user_ids'>;

/** Fetches a task with all the fields that are sent: lists leave some out. */
async function readSent(id: number): Promise<Sent> {
  const task = dataOf<Task>((await api.get(taskPath(id))).data);
  return { ...task, assigned_user_ids: assignedIds(task) };
}

export const completeTask = (id: number): Promise<void> =>
  carryOut(
    taskPath(id),
    () => api.put(`${taskPath(id)}/complete`),
    (now) => isCompleted(dataOf<Task>(now)),
  );

export const deleteTask = (id: number): Promise<void> => deleteRecord(taskPath(id));
