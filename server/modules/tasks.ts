/*
 * Serves the firm's tasks, which are kept in one array in the request's world, with paths to list,
 * read, create, change, complete and delete them. Creating and updating both pass the body through
 * `written`, which validates it and derives the completion time and the assigned people, and then
 * notify whoever is newly assigned. Changes are made on the stored task itself, so later requests
 * see them.
 */
import type { TaskBody } from '@/corvane/records/tasks/task';

import { checkFields, isBlank, nextId, remove, rowById } from '../answers';
import type { Books } from '../books';
import type { FirmTask } from '../books/firm';
import { serverTime } from '../clock';
import { listAnswer } from '../firm-records';
import type { Api, Ctx } from '../types';
import { tell } from './firm-notifications';

export const seed = ({ firm }: Books): FirmTask[] => firm.tasks;

/**
 * The sent ids aren't stored; the matching staff records are, as `assigned_persons`. Ids that
 * match nobody are dropped, and a body without ids gives an empty list.
 */
function written(c: Ctx, before?: FirmTask) {
  const { assigned_user_ids, ...fields } = c.get('body') as TaskBody;
  checkFields({ name: isBlank(fields.name) && 'The name field is required.' });
  const assigned = c.get('world').staff.filter(({ id }) => assigned_user_ids?.includes(id));
  return { ...fields, ...standing(fields.status, before), assigned_persons: assigned };
}

/**
 * Keeps the first completion time: a task completed at 9:00 and saved as Completed again at 11:00
 * still says 9:00. Another status resets it to null, so completing the task later takes a new
 * time.
 */
const standing = (status: string, before?: FirmTask) => ({
  status,
  completed_at: status === 'Completed' ? (before?.completed_at ?? serverTime()) : null,
});

export function createTask(c: Ctx, opportunity_id: number | null = null): FirmTask {
  const { tasks } = c.get('world');
  const task = { ...written(c), id: nextId(tasks), opportunity_id, created_at: serverTime() };
  tasks.push(task);
  tellAssigned(c, task);
  return task;
}

const taskOf = (c: Ctx) => rowById(c, c.get('world').tasks);

/** Notifies the people to whom a task has been newly assigned. */
function tellAssigned(c: Ctx, { id, name, assigned_persons }: FirmTask, before: number[] = []) {
  for (const person of assigned_persons ?? []) {
    if (before.includes(person.id)) continue;
    const about = { entity_type: 'task', entity_id: id, message: name };
    tell(c, person.id, { ...about, title: 'Task assigned to you' });
  }
}

export function paths(api: Api) {
  api.get('/admin/tasks', (c) => {
    const shown = ({ description, ...row }: FirmTask) => row;
    return listAnswer(c, c.get('world').tasks.toReversed(), { shown });
  });
  api.get('/admin/task/:id', (c) => c.json({ data: taskOf(c) }));
  api.post('/admin/task', (c) => c.json({ data: createTask(c) }));
  api.put('/admin/task/:id', (c) => {
    const task = taskOf(c);
    // Has to be read before `Object.assign` replaces `assigned_persons` on this same object. Read
    // afterwards, everyone would count as assigned before and nobody would be notified.
    const before = task.assigned_persons?.map(({ id }) => id);
    tellAssigned(c, Object.assign(task, written(c, task)), before);
    return c.json({ data: task });
  });
  api.put('/admin/task/:id/complete', (c) => {
    const task = taskOf(c);
    return c.json({ data: Object.assign(task, standing('Completed', task)) });
  });
  api.delete('/admin/task/:id', (c) => {
    remove(c.get('world').tasks, taskOf(c));
    return c.json({ success: true });
  });
}
