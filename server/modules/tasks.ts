import type { Task, TaskBody } from '@/corvane/tasks/task';

import { checkFields, found, isBlank, nextId, pageOf } from '../answers';
import type { Books } from '../books';
import { serverTime } from '../clock';
import type { Api, Ctx } from '../types';

export const seed = ({ firm }: Books): Task[] => firm.tasks;

function written(c: Ctx) {
  const { assigned_user_ids, ...fields } = c.get('body') as TaskBody;
  checkFields({ name: isBlank(fields.name) && 'The name field is required.' });
  const assigned = c.get('world').staff.filter(({ id }) => assigned_user_ids?.includes(id));
  return { ...fields, assigned_persons: assigned.map(({ spaces, ...person }) => person) };
}

const taskOf = (c: Ctx) =>
  found(c.get('world').tasks.find(({ id }) => id === Number(c.req.param('id'))));

export function paths(api: Api) {
  api.get('/admin/tasks', (c) => {
    const { data, meta } = pageOf(c, c.get('world').tasks.toReversed());
    return c.json({ data: { data, ...meta } });
  });
  api.get('/admin/task/:id', (c) => c.json({ data: taskOf(c) }));
  api.post('/admin/task', (c) => {
    const { tasks } = c.get('world');
    const task = { ...written(c), id: nextId(tasks), created_at: serverTime() };
    tasks.push(task);
    return c.json({ data: task });
  });
  api.put('/admin/task/:id', (c) => c.json({ data: Object.assign(taskOf(c), written(c)) }));
}
