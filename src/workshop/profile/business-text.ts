import type { DatosNegocio } from '@/workshop/business/types';

/** Joins the known parts of an address with commas. */
export const placeOf = (...parts: (string | null | undefined)[]): string =>
  parts.filter(Boolean).join(', ');

/** The business as a text to share, with one line for each known detail. */
export function businessText(business: DatosNegocio): string {
  const { nombre, descripcion, servicios, ciudad, pais, telefono, whatsapp, email, web } = business;
  const place = placeOf(ciudad, pais);
  return [nombre, descripcion, servicios, place, telefono, whatsapp, email, web]
    .filter((line) => line?.trim())
    .join('\n');
}
