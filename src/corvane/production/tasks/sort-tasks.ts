import { toDay } from '@/core/dates/server-date';
import { isCompleted, priorityRank, type Task } from '@/corvane/records/tasks/task';

/** Sorts open tasks before completed ones, then by priority, then by due date. */
export const sortTasks = (tasks: Task[]): Task[] =>
  [...tasks].sort(
    (a, b) =>
      Number(isCompleted(a)) - Number(isCompleted(b)) ||
      priorityRank(b.priority) - priorityRank(a.priority) ||
      compare(dueTime(a), dueTime(b)),
  );

/** Tasks without a due date sort last. */
const dueTime = ({ due_date }: Task): number => toDay(due_date)?.getTime() ?? Infinity;

const compare = (a: number, b: number): number => (a === b ? 0 : a - b);
