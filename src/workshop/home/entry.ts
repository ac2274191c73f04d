import { httpStatus } from '@/core/api/errors';
import type { TallerPropio } from '@/core/spaces/own-workshop';
import { esComunidad, type Workstation } from '@/core/spaces/workstation';

/** What the entry knows of a read at the moment. */
type Lectura<Datos> = { data: Datos | undefined; isLoading: boolean; error: unknown };

export type Entrada = 'cargando' | 'fallo' | 'sin acceso' | 'taller' | 'negocio';

/** Where the way into a space leads: to the own workshop, to the firm's business area or nowhere. */
export function decidirEntrada(
  id: number,
  espacios: Lectura<Workstation[]>,
  taller: Lectura<TallerPropio | null>,
): Entrada {
  if (espacios.isLoading) return 'cargando';
  if (!espacios.data) return 'fallo';
  const elegido = espacios.data.find((espacio) => espacio.id === id && !esComunidad(espacio));
  if (!elegido) return 'sin acceso';
  if (taller.data?.workstation_id === id) return 'taller';
  if (taller.isLoading) return 'cargando';
  // An answer that refuses means that there is no own workshop. Without any answer nobody knows,
  // and an owner must not end up in the firm's area.
  const respondido = taller.data !== undefined || httpStatus(taller.error) !== undefined;
  return respondido ? 'negocio' : 'fallo';
}
