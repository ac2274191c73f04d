import { encodeSegment } from '@/core/api/path';

/** Addresses outside the app that lead to a member. */

/** The chat with a phone number, written in any way. None without a single digit. */
export function enlaceWhatsapp(numero: string | null): string | undefined {
  const digits = numero?.replace(/\D/g, '');
  return digits ? `https://wa.me/${digits}` : undefined;
}

export const enlaceInstagram = (usuario: string): string =>
  `https://www.instagram.com/${encodeSegment(usuario.replace('@', '').trim())}`;

/** Opens in the phone's map app as well as in a browser. */
export const enlaceMapa = (lat: number, lng: number): string =>
  `https://www.google.com/maps/search/?api=1&query=${lat},${lng}`;
