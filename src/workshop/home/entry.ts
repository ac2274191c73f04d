import { httpStatus } from '@/core/api/errors';
import type { TallerPropio } from '@/core/spaces/own-workshop';
import { esComunidad, type Workstation } from '@/core/spaces/workstation';

/** The state of a query, as far as `decideEntry` needs it. */
type Read<Data> = { data: Data | undefined; isLoading: boolean; error: unknown };

type Entry = 'cargando' | 'fallo' | 'sin acceso' | 'taller' | 'negocio';

/**
 * Decides what opening a business leads to: the user's own workshop, the firm's area or an error.
 */
export function decideEntry(
  id: number,
  spaces: Read<Workstation[]>,
  workshop: Read<TallerPropio | null>,
): Entry {
  if (spaces.isLoading) return 'cargando';
  if (!spaces.data) return 'fallo';
  const chosen = spaces.data.find((space) => space.id === id && !esComunidad(space));
  if (!chosen) return 'sin acceso';
  if (workshop.data?.workstation_id === id) return 'taller';
  if (workshop.isLoading) return 'cargando';
  // If the request for the workshop failed with a 4xx, the user has none. After a 5xx or no
  // response they may have one, and an owner must not end up in the firm's area.
  const answered = workshop.data !== undefined || (httpStatus(workshop.error) ?? 500) < 500;
  return answered ? 'negocio' : 'fallo';
}
