import type { Stored } from '@/core/api/change-record';
import { createOnce } from '@/workshop/records/create-once';
import type { Cita } from '@/workshop/records/types';

import { calendario } from './calendario';
import { eventForm, eventOf, type EventForm } from './event-form';

const MINUTE = 60_000;
const MONTH = 31 * 24 * 60 * MINUTE;
const DECADE = 120 * MONTH;

/** Fetches the events from `before` ms before an event's start to `after` ms after it. */
async function around({ start_at }: Pick<Cita, 'start_at'>, before: number, after: number) {
  const [from, to] = [-before, after].map((distance) => Date.parse(start_at) + distance);
  return (await calendario.listar(new Date(from!).toISOString(), new Date(to!).toISOString()))
    .events;
}

/** Creates an event, without a duplicate if the response is lost. */
export const makeEvent = (event: Omit<Cita, 'id'>): Promise<Cita> =>
  createOnce({
    family: ['taller', 'calendario'],
    sent: event,
    make: () => calendario.guardar(event),
    list: () => around(event, 0, MINUTE),
    inWords: ({ title, location }) => [title, location],
    correct: ({ id }) => calendario.guardar(event, id),
  });

async function findEvent(event: Cita, distance: number): Promise<Cita | undefined> {
  return (await around(event, distance, distance)).find(({ id }) => id === event.id);
}

/**
 * No endpoint returns a single event, so this searches a month around its start, then ten years in
 * case it was moved.
 */
export const eventRecord = (event: Cita, day: string, agendaZone: string): Stored<EventForm> => ({
  name: `event ${event.id}`,
  read: async () => {
    const now = (await findEvent(event, MONTH)) ?? (await findEvent(event, DECADE));
    return now && eventForm(now, day, agendaZone);
  },
  write: (form) => calendario.guardar(eventOf(form), event.id),
});
