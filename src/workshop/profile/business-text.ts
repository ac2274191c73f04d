import type { DatosNegocio } from '@/workshop/business/types';

/** The parts of a place that are known, in one line. */
export const placeOf = (...parts: (string | null | undefined)[]): string =>
  parts.filter(Boolean).join(', ');

/** The business as a text to share: a line for all that it tells of itself. */
export function businessText(business: DatosNegocio): string {
  const { nombre, descripcion, servicios, ciudad, pais, telefono, whatsapp, email, web } = business;
  const place = placeOf(ciudad, pais);
  return [nombre, descripcion, servicios, place, telefono, whatsapp, email, web]
    .filter((line) => line?.trim())
    .join('\n');
}
