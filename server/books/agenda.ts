/*
 * Turns the workshop's clients, quotes and jobs into calendar appointments. `makeAgenda` first
 * collects entries with plain local dates and times, from the jobs, the quotes and a fixed list of
 * samples. `appointment` then converts each entry to instants in its own time zone and derives its
 * status from today's date. Ids are given last, after sorting.
 */
import type { Cita, Cliente, Cotizacion, EstadoCita, Trabajo } from '@/workshop/records/types';

import { day, daysAfter, HOME_ZONE, instant } from '../clock';
import { luckOf } from '../luck';
import type { Own } from '../types';
import { taller, workday } from './sales';

type Sales = { clients: Cliente[]; quotes: Cotizacion[]; jobs: Trabajo[] };
/**
 * An appointment before conversion: its dates and times are local to `zone`, or to the home zone
 * if that is omitted.
 */
type Entry = {
  title: string;
  date: string;
  /** Start time. Omit for an all-day appointment. */
  from?: string;
  /**
   * End time, on the day `until` if that is set. Without `from` it has no effect on the end, which
   * is then a midnight.
   */
  to?: string;
  /** The last day, if the appointment spans several. */
  until?: string;
  zone?: string;
  location?: string | null;
  description?: string | null;
  /** Whether the appointment stays pending although its date has passed. */
  late?: boolean;
};

/**
 * Generates the workshop's appointments: a delivery per job, visits about unanswered quotes, and
 * some others.
 */
export function makeAgenda({ clients, quotes, jobs }: Sales) {
  const clientOf = (id: number | null) => clients.find((client) => client.id === id);

  const deliveries = jobs
    .filter(({ estado, cotizacion_id }) => cotizacion_id && estado !== 'cancelado')
    .flatMap(({ id, titulo, descripcion, estado, cliente_id, fecha_entrega: date }): Entry[] => {
      const client = clientOf(cliente_id);
      // The draw is keyed by the job's id, not by its place in the list. An hour of 9 gives a
      // delivery from 09:00 to 10:30.
      const hour = luckOf(`delivery-${id}`).whole(9, 17);
      if (!date || !client) return [];
      const { nombre, direccion } = client;
      const times = { from: `${two(hour)}:00`, to: `${two(hour + 1)}:30` };
      return [
        {
          title: `Entrega: ${titulo}`,
          date,
          ...times,
          location: direccion,
          description: descripcion ?? nombre,
          late: estado === 'en_proceso',
        },
      ];
    });
  // At most 12 quotes get a visit, with offsets of 1, 3, 5 and so on up to 23 passed to `workday`.
  // A quote without a known client is left out, but still uses up its offset.
  const visits = quotes
    .filter(({ estado }) => estado === 'enviada')
    .slice(0, 12)
    .flatMap(({ cliente_id, titulo }, i): Entry[] => {
      const client = clientOf(cliente_id);
      const times = { from: '12:00', to: '12:45' };
      return client
        ? [
            {
              title: `Medidas con ${client.nombre}`,
              date: workday(1 + i * 2),
              ...times,
              location: client.direccion,
              description: titulo,
            },
          ]
        : [];
    });
  const others: Entry[] = [
    // Sample appointments whose date or hour differs in the workshop's own time zone.
    {
      title: 'Videollamada con el telar de Valencia',
      date: day(2),
      from: '09:30',
      to: '10:15',
      zone: 'Europe/Madrid',
    },
    {
      title: 'Pedido de herrajes a Osaka',
      date: day(6),
      from: '08:00',
      to: '08:30',
      zone: 'Asia/Tokyo',
    },
    {
      title: 'Feria del mueble',
      date: day(16),
      until: day(19),
      zone: 'America/New_York',
      location: 'Javits Center, Nueva York',
    },
    // A sample appointment that ends after midnight.
    {
      title: 'Montaje de gabinetes',
      date: day(4),
      from: '21:30',
      until: day(5),
      to: '03:00',
      location: 'Bar Los Sapos, Puebla',
    },
    { title: 'Inventario: taller cerrado', date: day(9) },
    { title: 'Dentista', date: day(0), from: '08:15' },
    {
      title: 'Capitoné del sillón orejero',
      date: day(0),
      from: '10:00',
      to: '13:30',
      description: 'Faltan los botones del respaldo. El terciopelo verde está en el estante 4.',
    },
  ];
  // Sorting comes before numbering, so ids rise from 4001 in order of start. The starts are
  // compared as they are, so they must all have the same format.
  return [...deliveries, ...visits, ...others]
    .map(appointment)
    .sort((a, b) => (a.start_at < b.start_at ? -1 : 1))
    .map((one, i): Own<Cita> => ({ id: 4001 + i, taller, ...one }));
}

const two = (number: number) => String(number).padStart(2, '0');

function appointment({
  title,
  date,
  from,
  to,
  until = date,
  zone = HOME_ZONE,
  location,
  description,
  late,
}: Entry): Omit<Cita, 'id'> {
  const start_at = instant(date, from ?? '00:00', zone);
  // An all-day appointment ends at the midnight after its last day: one from the 16th to the 19th
  // ends as the 20th begins. One with a start time but no end time gets null.
  const end_at = !from
    ? instant(daysAfter(until, 1), '00:00', zone)
    : to
      ? instant(until, to, zone)
      : null;
  // A past date means completed, unless the entry is marked late. Today's entries count as in
  // progress if they have an end time, whatever the hour, so one with only a start time stays
  // pending.
  const status: EstadoCita =
    date < day() && !late ? 'completed' : date === day() && to ? 'in_progress' : 'pending';
  return {
    title,
    description: description ?? '',
    location: location ?? '',
    start_at,
    end_at,
    all_day: !from,
    timezone: zone,
    status,
  };
}
