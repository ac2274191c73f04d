/*
 * Checks the order that sortTasks gives to one list of mixed tasks.
 */
import type { Task } from '@/corvane/records/tasks/task';

import { sortTasks } from './sort-tasks';

// Task 7 has no priority yet sorts among the medium ones, where its earlier day puts it before 4.
// Tasks 2 and 3 have no usable date, so they tie and keep their order.
test('open tasks come first, then urgent ones, then those due soon, else as they arrived', () => {
  const tasks: Task[] = [
    { id: 1, priority: 'Urgent', status: 'COMPLETED' },
    { id: 2, priority: 'soon', due_date: 'some day' },
    { id: 3 },
    { id: 4, priority: 'medium', due_date: '2026-01-10' },
    { id: 5, priority: 'High', due_date: '2026-01-03' },
    { id: 6, priority: 'urgent', status: 'Pending' },
    { id: 7, due_date: '2026-01-09 18:00:00' },
  ];
  expect(sortTasks(tasks).map(({ id }) => id)).toEqual([6, 5, 7, 4, 2, 3, 1]);
});
