import { api } from '@/core/api/client';
import { path } from '@/core/api/path';

import type { Appointment, ProductionEvent } from './calendar-item';

export const CALENDAR_PATH = 'admin/production-calendar';
/** The query for the production calendar's jobs. The app loads only this first page. */
export const FIRST_JOBS = { per_page: 100, page: 1 };
export const APPOINTMENTS_PATH = 'admin/appointments';

/** The request body that updates a job. It must have every field: the server drops missing ones. */
export type JobBody = Omit<
  ProductionEvent,
  'id' | 'order' | 'assignee' | 'created_by_person_id'
> & {
  color: string;
  workstation_id?: number | null;
};

export const updateEvent = async (id: number, body: JobBody): Promise<unknown> =>
  (await api.put(path`admin/production-calendar/${id}`, body)).data;

export const updateEventDate = async (id: number, date: string): Promise<unknown> =>
  (await api.put(path`admin/production-calendar/update-date/${id}`, { date })).data;

type AppointmentBody = Omit<Appointment, 'id'>;

export const createAppointment = async (body: AppointmentBody): Promise<unknown> =>
  (await api.post(APPOINTMENTS_PATH, body)).data;

export const updateAppointment = async (id: number, body: AppointmentBody): Promise<unknown> =>
  (await api.put(path`admin/appointments/${id}`, body)).data;

export const deleteAppointment = async (id: number): Promise<unknown> =>
  (await api.delete(path`admin/appointments/${id}`)).data;
