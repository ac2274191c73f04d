import { isUnanswered } from '@/core/api/errors';
import type { Cita } from '@/workshop/records/types';

import { calendario } from './calendario';
import { timesOf } from './days';

type NewEvent = Omit<Cita, 'id'>;

/** Without an answer a new event may stand all the same, and sent again it would stand there twice. */
export async function saveEvent(event: NewEvent, id?: number): Promise<void> {
  try {
    await calendario.guardar(event, id);
  } catch (failure) {
    const hasArrived = id === undefined && isUnanswered(failure) && (await isThere(event));
    if (!hasArrived) throw failure;
  }
}

async function isThere({ title, start_at }: NewEvent): Promise<boolean> {
  const start = Date.parse(start_at);
  const minuteLater = new Date(start + 60_000).toISOString();
  const found = await calendario.listar(start_at, minuteLater).catch(() => undefined);
  return !!found?.events.some(
    (one) => one.title === title && timesOf(one).start?.getTime() === start,
  );
}
