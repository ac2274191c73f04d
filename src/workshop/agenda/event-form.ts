import { textOf } from '@/core/api/answers';
import type { Cita } from '@/workshop/records/types';

import { boundsOfDay, sumarDias, timesOf } from './days';
import { fechaUTC, knownZone, partesFecha } from './zoned-time';

/** The fields of the event form. Dates and times are texts in the time zone `timezone`. */
export type EventForm = Pick<Cita, 'title' | 'description' | 'location' | 'all_day' | 'status'> & {
  fecha: string;
  hora: string;
  /** The date of the event's end. For an all-day event, this is its last day. */
  fin: string;
  horaFin: string;
  /** Whether the stored event has no end. Set to false when the user edits the end. */
  withoutEnd: boolean;
  /** The time zone of the form's dates and times. */
  timezone: string;
};

/**
 * The initial values of the event form. An existing event keeps its own time zone; a new one is on
 * `day`, in the agenda's time zone.
 */
export function eventForm(event: Cita | undefined, day: string, agendaZone: string): EventForm {
  const zone = knownZone(event?.timezone, agendaZone);
  const { start, end } = event ? timesOf(event) : { start: null, end: null };
  const from = start ? partesFecha(start, zone) : { fecha: day, hora: '09:00' };
  const to = end ? partesFecha(end, zone) : { fecha: day, hora: '10:00' };
  return {
    title: textOf(event?.title),
    description: textOf(event?.description),
    location: textOf(event?.location),
    all_day: !!event?.all_day,
    status: event?.status ?? 'pending',
    ...from,
    fin: event?.all_day ? sumarDias(to.fecha, -1) : to.fecha,
    horaFin: to.hora,
    withoutEnd: !!event && !end,
    timezone: zone,
  };
}

/** The request body for a form. Throws an error with a message for the user. */
export function eventOf(form: EventForm): Omit<Cita, 'id'> {
  const { description, location, all_day, status, timezone } = form;
  const title = form.title.trim();
  if (!title) throw new Error('Escribe un título.');
  const start_at = all_day
    ? new Date(boundsOfDay(form.fecha, timezone).start).toISOString()
    : fechaUTC(form.fecha, form.hora, timezone);
  const end_at = form.withoutEnd ? null : endOf(form);
  if (end_at !== null && end_at <= start_at) {
    throw new Error('El final debe ser posterior al inicio.');
  }
  return { title, description, location, start_at, end_at, all_day, timezone, status };
}

const endOf = ({ all_day, fin, horaFin, timezone: zone }: EventForm) =>
  all_day ? new Date(boundsOfDay(fin, zone).end).toISOString() : fechaUTC(fin, horaFin, zone);
