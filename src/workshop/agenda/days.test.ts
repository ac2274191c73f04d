/*
 * Checks the date arithmetic of the agenda: which days a view shows, where a step leads, and on
 * which days an event falls. The cases gather at the edges, such as month ends, Sundays, a leap
 * day and a day without midnight.
 */
import type { Cita } from '@/workshop/records/types';

import { diasVista, moverFecha, ocurre, type AgendaView } from './days';

// 2024-09-01 is a Sunday, so the grid for September starts six days earlier, on 2024-08-26.
// Counting distinct days would reveal a date that is repeated or skipped.
test.each<[string, AgendaView, string, string, number]>([
  ['2024-07-20', 'Mes', '2024-07-01', '2024-08-11', 42],
  ['2024-09-30', 'Mes', '2024-08-26', '2024-10-06', 42],
  ['2024-09-08', 'Semana', '2024-09-02', '2024-09-08', 7],
  ['2024-09-02', 'Semana', '2024-09-02', '2024-09-08', 7],
  ['2024-09-08', 'Día', '2024-09-08', '2024-09-08', 1],
])('the days around %s by %s', (date, view, first, last, count) => {
  const days = diasVista(date, view);
  expect([days[0], days.at(-1), new Set(days).size]).toEqual([first, last, count]);
});

// A step by months goes to the 1st, so 31 January leads to February and can't spill over into
// March.
test.each<[string, AgendaView, number, string]>([
  ['2024-01-31', 'Mes', 1, '2024-02-01'],
  ['2024-01-31', 'Mes', -1, '2023-12-01'],
  ['2024-02-26', 'Semana', 1, '2024-03-04'],
  ['2024-03-01', 'Día', -1, '2024-02-29'],
])('from %s by %s, %i', (date, view, step, expected) => {
  expect(moverFecha(date, view, step)).toBe(expected);
});

/**
 * Returns a new object per call, which matters because parsed times are cached by object. The
 * shared id plays no part in that.
 */
const event = (start_at: string, end_at: string | null, more: Partial<Cita> = {}): Cita => ({
  id: 1,
  title: 'Entrega',
  description: '',
  location: '',
  start_at,
  end_at,
  all_day: false,
  timezone: 'UTC',
  status: 'pending',
  ...more,
});
const WHOLE_DAY = { all_day: true, timezone: 'America/Mexico_City' };

// The day's end is exclusive, so an event until midnight stays off the 8th. The all-day event
// fills 8 September in Mexico City; read in Madrid's time it would run from 08:00 to 08:00 and
// touch two days.
test.each([
  ['over night', 'UTC', event('2024-09-07T22:00Z', '2024-09-08T02:00Z'), [7, 8]],
  ['until midnight', 'UTC', event('2024-09-07T22:00Z', '2024-09-08T00:00Z'), [7]],
  ['without an end', 'UTC', event('2024-09-08T00:00Z', null), [8]],
  [
    'all day far away',
    'Europe/Madrid',
    event('2024-09-08T06:00Z', '2024-09-09T06:00Z', WHOLE_DAY),
    [8],
  ],
  [
    'on a day without 00:00',
    'America/Santiago',
    event('2024-09-08T04:00Z', '2024-09-08T05:00Z'),
    [8],
  ],
  [
    'in an unknown zone',
    'UTC',
    event('2024-09-08T00:00Z', null, { all_day: true, timezone: 'Mars' }),
    [8],
  ],
  ['without a readable start', 'UTC', event('soon', null), []],
])('an event %s falls on its days', (_, zone, one, days) => {
  const around = [6, 7, 8, 9];
  expect(around.filter((day) => ocurre(one, `2024-09-0${day}`, zone))).toEqual(days);
});
