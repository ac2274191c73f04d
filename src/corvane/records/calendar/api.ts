import { recordOrNull } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { rowsIn } from '@/corvane/kit/data/list-of';

import type { CalendarEvent } from './calendar-event';

/** The user's own calendar, in which new events are created. */
type OwnCalendar = { id?: number };

export type NewEvent = {
  calendar_id: number;
  title: string;
  /** The start as an instant in UTC, such as 2026-01-03T15:00:00.000Z. */
  start_at: string;
  /** The end as an instant in UTC, or null for an all-day event. */
  end_at: string | null;
  all_day: boolean;
  location: string | null;
  description: string | null;
  person_ids?: number[];
  /** Guests who are invited only by email address. */
  external?: { name: string; email: string }[];
  order_id?: number;
  workstation_id?: number | null;
};

export async function getMyCalendar(): Promise<OwnCalendar | null> {
  return recordOrNull((await api.get('admin/me/calendar')).data);
}

export async function getUnifiedEvents(query: object = {}): Promise<CalendarEvent[]> {
  const { data } = await api.get('admin/calendar-events', { params: { per_page: 200, ...query } });
  return eventsIn(data);
}

export const eventsIn = (body: unknown): CalendarEvent[] => rowsIn(body);

export const createCalendarEvent = async (event: NewEvent): Promise<unknown> =>
  (await api.post('admin/calendar-events', event)).data;

export const updateCalendarEvent = async (id: number, body: object): Promise<unknown> =>
  (await api.put(path`admin/calendar-events/${id}`, body)).data;

export const updateCalendarEventDate = async (id: number, body: object): Promise<unknown> =>
  (await api.put(path`admin/calendar-events/update-date/${id}`, body)).data;

export const deleteCalendarEvent = async (id: number): Promise<unknown> =>
  (await api.delete(path`admin/calendar-events/${id}`)).data;
