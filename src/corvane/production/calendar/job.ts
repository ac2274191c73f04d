import { personIdOf } from '@/core/session/person';
import type { SignedInUser } from '@/core/session/types';

import type { JobBody } from './calendar-api';
import type { CalendarItem } from './calendar-item';
import { getCategoryColor } from './categories';

export const EVENT_STATUSES = [
  { value: 'pending', label: 'Pending', color: '#6B7280' },
  { value: 'in_progress', label: 'In Progress', color: '#F59E0B' },
  { value: 'completed', label: 'Completed', color: '#16a34a' },
];

const ADMIN_ROLES = [1, 2];

/** Admins and whoever made an event may change it. */
export function mayEdit(user: SignedInUser | null, item: CalendarItem): boolean {
  if (ADMIN_ROLES.includes(Number(user?.rol_id ?? user?.role_id))) return true;
  const person = personIdOf(user);
  return person !== null && String(person) === String(item.createdByPersonId ?? '');
}

/** The whole job with another status. */
export const withStatus = (item: CalendarItem, status: string): JobBody => ({
  title: item.title,
  category: item.category || undefined,
  color: getCategoryColor(item.category),
  date: item.date,
  start_time: item.time,
  description: item.description ?? '',
  module: item.module || undefined,
  data_id: item.dataId,
  assignee_person_id: item.assigneePersonId,
  status,
});

/** The order that a job belongs to. */
export const orderOf = ({ dataId, orderId }: CalendarItem): number | null => dataId ?? orderId;

export const isOfOrder = ({ isAppointment, module, orderId }: CalendarItem): boolean =>
  !isAppointment && (module === 'orders' || module === 'order' || orderId !== null);
