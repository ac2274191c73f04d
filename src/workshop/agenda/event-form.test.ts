/*
 * Checks the way from a stored event to form texts and back to a request body. The zone is six
 * hours behind UTC on these dates, so local midnight is 06:00Z.
 */
import type { Cita } from '@/workshop/records/types';

import { eventForm, eventOf } from './event-form';

const ZONE = 'America/Mexico_City';
const DAY = '2024-06-15';
const stored: Cita = {
  id: 1,
  title: 'Dentista',
  description: '',
  location: '',
  start_at: '2024-06-20T21:00:00.000Z',
  end_at: null,
  all_day: false,
  timezone: ZONE,
  status: 'pending',
};

test('a day from its first to its last hour opens as that day', () => {
  const form = { ...eventForm(undefined, DAY, ZONE), title: ' Inventario ', all_day: true };
  const event = eventOf(form);
  // The stored end is the midnight after the last day. Reading it back subtracts one day, so 16
  // June becomes 15 June again.
  expect(event).toMatchObject({
    title: 'Inventario',
    start_at: '2024-06-15T06:00:00.000Z',
    end_at: '2024-06-16T06:00:00.000Z',
  });
  expect(eventForm({ ...event, id: 1 }, '2024-01-01', ZONE)).toMatchObject({
    fecha: DAY,
    fin: DAY,
  });
});

// The end fields still show defaults, here the selected day and 10:00, but `withoutEnd` keeps them
// out of the request.
test('an event without an end keeps none until one is typed', () => {
  const form = eventForm(stored, DAY, ZONE);
  expect(form).toMatchObject({ hora: '15:00', fin: DAY, horaFin: '10:00' });
  expect(eventOf(form).end_at).toBeNull();
  const typed = { ...form, fin: '2024-06-20', horaFin: '16:00', withoutEnd: false };
  expect(eventOf(typed).end_at).toBe('2024-06-20T22:00:00.000Z');
});

// The first row has two mistakes and expects the message about the title, which is checked before
// the dates.
test.each([
  [{ title: ' ', fecha: 'x' }, 'Escribe un título.'],
  [{ horaFin: '09:00' }, 'El final debe ser posterior al inicio.'],
  [{ all_day: true, fin: '2024-02-30' }, 'Fecha u hora inválida'],
])('%p is refused', (typed, message) => {
  const form = { ...eventForm(undefined, DAY, ZONE), title: 'Visita', ...typed };
  expect(() => eventOf(form)).toThrow(message);
});
