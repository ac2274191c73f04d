import { toDate } from '@/core/dates/server-date';
import type { Cita } from '@/workshop/records/types';

import { knownZone, readAsUTC, startOfDay } from './zoned-time';

const DAY = 86_400_000;

export const VIEWS = { Mes: 'Mes', Semana: 'Semana', Día: 'Día' };
export type AgendaView = keyof typeof VIEWS;

/**
 * Noon of a day in UTC, in ms. Date arithmetic starts from noon, so that no time zone shifts the
 * day.
 */
export const noonOf = (date: string): number => readAsUTC(date, '12:00');

const dateOf = (noon: number) => new Date(noon).toISOString().slice(0, 10);

export const sumarDias = (date: string, n: number): string => dateOf(noonOf(date) + n * DAY);

/** The Monday on or before a date. */
export function inicioSemana(date: string): string {
  const sinceMonday = (new Date(noonOf(date)).getUTCDay() + 6) % 7;
  return sumarDias(date, -sinceMonday);
}

const daysFrom = (first: string, count: number) =>
  Array.from({ length: count }, (_, i) => sumarDias(first, i));

/** The days that a view shows around a date. */
export function diasVista(date: string, view: AgendaView): string[] {
  if (view === 'Mes') return daysFrom(inicioSemana(moverFecha(date, 'Mes', 0)), 42);
  if (view === 'Semana') return daysFrom(inicioSemana(date), 7);
  return [date];
}

/**
 * Moves a date by `step` months, weeks or days, depending on the view. A move by months returns the
 * 1st.
 */
export function moverFecha(date: string, view: AgendaView, step: number): string {
  if (view !== 'Mes') return sumarDias(date, view === 'Semana' ? 7 * step : step);
  const noon = new Date(noonOf(date));
  return dateOf(noon.setUTCMonth(noon.getUTCMonth() + step, 1));
}

type Bounds = { start: number; end: number };
const bounds = new Map<string, Bounds>();

/**
 * The start and end of a day in a time zone, in ms. Cached: a month view needs them for each event.
 */
export function boundsOfDay(day: string, zone: string): Bounds {
  const key = `${day} ${zone}`;
  const found = bounds.get(key) ?? {
    start: startOfDay(day, zone),
    end: startOfDay(sumarDias(day, 1), zone),
  };
  bounds.set(key, found);
  return found;
}

type Times = { start: Date | null; end: Date | null };
const times = new WeakMap<Cita, Times>();

/** An event's parsed start and end. Cached: each day of the view needs them. */
export function timesOf(event: Cita): Times {
  const read = times.get(event) ?? { start: toDate(event.start_at), end: toDate(event.end_at) };
  times.set(event, read);
  return read;
}

/** Whether an event falls on a day. All-day events use their own zone, not the viewer's. */
export function ocurre(event: Cita, day: string, zone: string): boolean {
  const { start, end } = timesOf(event);
  const ofDay = boundsOfDay(day, event.all_day ? knownZone(event.timezone, zone) : zone);
  if (!start || +start >= ofDay.end) return false;
  return end ? +end > ofDay.start : +start >= ofDay.start;
}
