/*
 * Turns days, times and states into the texts that the agenda shows. Days are written from their
 * noon in UTC, while the hours of an event are converted to the zone that the caller passes.
 */
import { formatDateAs } from '@/core/format/formatters';
import type { Language } from '@/core/preferences/types';
import type { Cita, EstadoCita } from '@/workshop/records/types';

import { noonOf, timesOf, type AgendaView } from './days';
import { partesFecha } from './zoned-time';

export const EVENT_STATES: { valor: EstadoCita; texto: string }[] = [
  { valor: 'pending', texto: 'Pendiente' },
  { valor: 'in_progress', texto: 'En curso' },
  { valor: 'completed', texto: 'Completado' },
];

/**
 * A state that isn't in the list is shown as the first entry, "Pendiente".
 */
export const stateName = ({ status }: Cita): string =>
  (EVENT_STATES.find(({ valor }) => valor === status) ?? EVENT_STATES[0]!).texto;

/** An event's start and end time in a time zone, such as "09:00 – 10:00". */
export function hoursOf(event: Cita, zone: string): string {
  if (event.all_day) return 'Todo el día';
  const { start, end } = timesOf(event);
  // A missing time becomes an empty text, so an event from 15:00 without an end reads "15:00 – ".
  const time = (date: Date | null) => (date ? partesFecha(date, zone).hora : '');
  return `${time(start)} – ${time(end)}`;
}

/**
 * Noon in UTC is also formatted in UTC, so the device's zone can't move the date to a neighbouring
 * day.
 */
const write = (day: string, language: Language, options: Intl.DateTimeFormatOptions) =>
  formatDateAs(noonOf(day), language === 'en' ? 'en' : 'es', { ...options, timeZone: 'UTC' });

/** The title of the shown period: its month and year and, in the day view, the day. */
export const periodTitle = (day: string, view: AgendaView, language: Language) =>
  write(day, language, {
    day: view === 'Día' ? 'numeric' : undefined,
    month: 'long',
    year: 'numeric',
  });

export const dayHeading = (day: string, language: Language) =>
  write(day, language, { weekday: 'long', day: 'numeric', month: 'short' });

export const dayName = (day: string, language: Language) =>
  write(day, language, { day: 'numeric', month: 'long' });
