import { textOf } from '@/core/api/answers';
import type { PersonPictures } from '@/core/ui/image-url';
import { colors } from '@/corvane/kit/theme/tokens';

/** A staff member, as returned in a task's assignees and in the lists to choose them from. */
export type TeamMember = PersonPictures & {
  id: number;
  name?: string | null;
  lastname?: string | null;
  email?: string | null;
  user?: { email?: string | null } | null;
  role?: { name?: string | null } | null;
  role_name?: string | null;
  workstation_name?: string | null;
};

export type Task = {
  id: number;
  name?: string | null;
  /** The task's name in some lists. */
  title?: string | null;
  description?: string | null;
  priority?: string | null;
  status?: string | null;
  workstation_id?: number | null;
  assigned_persons?: TeamMember[] | null;
  created_at?: string | null;
  completed_at?: string | null;
  due_date?: string | null;
  /** The assignee in some lists, which have one of these fields instead of `assigned_persons`. */
  assigned_to_name?: string | null;
  assigned_to?: string | { name?: string | null; lastname?: string | null } | null;
};

/** The request body that creates or updates a task. */
export type TaskBody = {
  name: string;
  description: string;
  priority: string;
  status: string;
  workstation_id: number | null;
  assigned_user_ids: number[];
};

export const TASK_PRIORITIES = ['Low', 'Medium', 'High', 'Urgent'];
export const TASK_STATUSES = ['Pending', 'In Progress', 'Completed'];

/** A priority's rank, from 1 for "Low" to 4 for "Urgent". An unknown priority ranks as "Medium". */
export function priorityRank(priority?: string | null): number {
  const sent = textOf(priority).toLowerCase();
  const known = TASK_PRIORITIES.findIndex((one) => one.toLowerCase() === sent);
  return known < 0 ? 2 : known + 1;
}

export const priorityFg = (priority?: string | null): string =>
  priorityRank(priority) === 4 ? colors.danger : colors.textSecondary;

export const isCompleted = ({ status }: Pick<Task, 'status'>): boolean =>
  textOf(status).toLowerCase() === 'completed';

export const taskTitle = ({ id, title, name }: Pick<Task, 'id' | 'title' | 'name'>): string =>
  title || name || `Task #${id}`;

/** A person's name for display: the full name, else the email address, else "User". */
export function personName(person?: Partial<TeamMember> | null): string {
  const names = [person?.name, person?.lastname].map(textOf);
  const name = names.filter((part) => part.trim()).join(' ');
  return name.trim() || textOf(person?.email ?? person?.user?.email).trim() || 'User';
}
