import { encodeSegment } from '@/core/api/path';

/** Addresses outside the app that lead to a member. */

/** The chat with a phone number, written in any way. None without a single digit. */
export function enlaceWhatsapp(numero: string | null): string | undefined {
  const digits = numero?.replace(/\D/g, '');
  return digits ? `https://wa.me/${digits}` : undefined;
}

export const enlaceInstagram = (usuario: string): string =>
  `https://www.instagram.com/${encodeSegment(usuario.replace('@', '').trim())}`;

/** A named place on a map. Phones without Apple's maps are sent on to their own. */
export const enlaceMapa = (lat: number, lng: number, nombre: string): string =>
  `https://maps.apple.com/?ll=${lat},${lng}&q=${encodeURIComponent(nombre)}`;
