import { textOf } from '@/core/api/answers';
import { encodeSegment } from '@/core/api/path';

/** Addresses outside the app that lead to a member. */

/** The chat with a phone number, written in any way. None without a single digit. */
export function whatsappLink(number: string | null): string | undefined {
  const digits = textOf(number).replace(/\D/g, '');
  return digits ? `https://wa.me/${digits}` : undefined;
}

export const instagramLink = (handle: string): string =>
  `https://www.instagram.com/${encodeSegment(textOf(handle).replace('@', '').trim())}`;

/** A named place on a map. Phones without Apple's maps are sent on to their own. */
export const mapLink = (lat: number, lng: number, name: string): string =>
  `https://maps.apple.com/?ll=${lat},${lng}&q=${encodeURIComponent(name)}`;
