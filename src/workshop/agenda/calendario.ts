/*
 * Reads and writes calendar events over HTTP and wraps the reading in a query for the screen. A
 * listing follows the pages one after another and returns them as one array, so callers don't see
 * the paging.
 */
import { queryOptions } from '@tanstack/react-query';

import { isRecord, OddAnswer, rowsOf, textOf } from '@/core/api/answers';
import { deleteRecord } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import type { Cita } from '@/workshop/records/types';

const EVENTS = '/taller/calendario/eventos';

/** The API requests for the workshop's calendar. */
export const calendario = {
  /** Fetches all events between two ISO timestamps, and the name of the calendar. */
  listar: async (from: string, to: string) => {
    const events: Cita[] = [];
    for (let page = 1; ; page++) {
      const { data } = await api.get('/taller/calendario', { params: { from, to, page } });
      events.push(...rowsOf<Cita>(data));
      // Throwing here drops the pages read so far, so a caller gets the full list or an error.
      if (!isRecord(data.calendar) || !isRecord(data.meta)) throw new OddAnswer();
      // The comparison is negated so that a missing page count, which becomes NaN, ends the loop
      // instead of running on.
      const isLast = !(page < Number(data.meta.last_page));
      if (isLast) return { events, name: textOf(data.calendar.name) };
    }
  },
  guardar: async (event: Omit<Cita, 'id'>, id?: number): Promise<Cita> => {
    const { data } =
      id === undefined
        ? await api.post(EVENTS, event)
        : await api.put(EVENTS + path`/${id}`, event);
    return data?.data;
  },
  borrar: (id: number) => deleteRecord(EVENTS + path`/${id}`),
};

/** The events between two instants, which are given in milliseconds. */
export function agendaQuery(userId: number | undefined, start: number, end: number) {
  // Both texts are part of the query key, so equal bounds share one cache entry.
  const [from, to] = [new Date(start).toISOString(), new Date(end).toISOString()];
  return queryOptions({
    queryKey: ['taller', 'calendario', userId, from, to],
    queryFn: () => calendario.listar(from, to),
  });
}
