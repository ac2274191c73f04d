import type { DatosNegocio } from '@/workshop/business/types';
import { phoneText } from '@/workshop/countries/phone-number';

/** The parts of a place that are known, in one line. */
export const placeOf = (...parts: (string | null | undefined)[]): string =>
  parts.filter(Boolean).join(', ');

/** The business as a text to share: a line for all that it tells of itself. */
export function businessText(business: DatosNegocio): string {
  const { nombre, descripcion, servicios, ciudad, pais, telefono, whatsapp, email, web } = business;
  const place = placeOf(ciudad, pais);
  const phones = [telefono, whatsapp].map((phone) => phone && phoneText(phone));
  return [nombre, descripcion, servicios, place, ...phones, email, web]
    .filter((line) => line?.trim())
    .join('\n');
}
