/*
 * Holds the rules for jobs: their statuses, who may change them, how they are read and saved, and
 * which order they belong to. `jobRecord` joins both directions: `read` turns the server's job
 * into an item, and `write` turns an item back into a full body through `jobBody`.
 */
import type { Stored } from '@/core/api/change-record';
import { api } from '@/core/api/client';
import { personIdOf } from '@/core/session/person';
import type { SignedInUser } from '@/core/session/types';
import { listOf } from '@/corvane/kit/data/list-of';

import { CALENDAR_PATH, FIRST_JOBS, updateEvent, type JobBody } from './calendar-api';
import type { CalendarItem, ProductionEvent } from './calendar-item';
import { normalizeEvent } from './calendar-items';
import { getCategoryColor } from './categories';

export const EVENT_STATUSES = [
  { value: 'pending', label: 'Pending', color: '#6B7280' },
  { value: 'in_progress', label: 'In Progress', color: '#F59E0B' },
  { value: 'completed', label: 'Completed', color: '#16a34a' },
];

const ADMIN_ROLES = [1, 2];

/** Whether the user may change a calendar event: only admins and the event's creator may. */
export function mayEdit(user: SignedInUser | null, item: CalendarItem): boolean {
  // `rol_id` wins over `role_id`. Without a user the number is NaN, which matches no role.
  if (ADMIN_ROLES.includes(Number(user?.rol_id ?? user?.role_id))) return true;
  const person = personIdOf(user);
  // Ids are compared as text, so 5 and "5" are the same person.
  return person !== null && String(person) === String(item.createdByPersonId ?? '');
}

/** There is no endpoint for a single job, so `read` finds it in the list. */
export const jobRecord = (id: number): Stored<CalendarItem> => ({
  name: `${CALENDAR_PATH}/${id}`,
  read: async () => {
    const { data } = await api.get(CALENDAR_PATH, { params: FIRST_JOBS });
    // Finds nothing if the job isn't among those that `FIRST_JOBS` asks for, and `read` then gives
    // undefined.
    const job = listOf<ProductionEvent>(data).find((one) => one.id === id);
    return job && normalizeEvent(job);
  },
  write: (item) => updateEvent(id, jobBody(item)),
});

/**
 * Undefined fields are left out of the JSON, while null is sent as a value. The colour is derived
 * from the category, so the item's own colour isn't sent.
 */
export const jobBody = (item: CalendarItem): JobBody => ({
  title: item.title,
  category: item.category || undefined,
  color: getCategoryColor(item.category),
  date: item.date,
  start_time: item.time,
  description: item.description ?? '',
  module: item.module || undefined,
  data_id: item.dataId,
  assignee_person_id: item.assigneePersonId,
  status: item.status,
});

/** The order that a job belongs to. */
export const orderOf = ({ dataId, orderId }: CalendarItem): number | null => dataId ?? orderId;

/**
 * The module's name or an order id is enough. A job can thus pass by its module while `orderOf`
 * gives null.
 */
export const isOfOrder = ({ isAppointment, module, orderId }: CalendarItem): boolean =>
  !isAppointment && (module === 'orders' || module === 'order' || orderId !== null);
