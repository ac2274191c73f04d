import { createOnce } from '@/workshop/records/create-once';
import type { Cita } from '@/workshop/records/types';

import { calendario } from './calendario';

/** Without an id the event is a new one, which is made once also when its answer is lost. */
export const saveEvent = (event: Omit<Cita, 'id'>, id?: number): Promise<Cita> =>
  id === undefined
    ? createOnce({
        family: ['taller', 'calendario'],
        body: event,
        send: () => calendario.guardar(event),
        list: async () => (await calendario.listar(event.start_at, minuteAfter(event))).events,
        inWords: ({ title, location }) => [title, location],
        correct: ({ id: found }) => calendario.guardar(event, found),
      })
    : calendario.guardar(event, id);

const minuteAfter = ({ start_at }: Pick<Cita, 'start_at'>) =>
  new Date(Date.parse(start_at) + 60_000).toISOString();
