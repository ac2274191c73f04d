import { textOf } from '@/core/api/answers';
import { encodeSegment } from '@/core/api/path';

/** URLs outside the app for contacting or finding a member. */

/** The link to a WhatsApp chat with a phone number in any format; undefined if it has no digits. */
export function whatsappLink(number: string | null): string | undefined {
  const digits = textOf(number).replace(/\D/g, '');
  return digits ? `https://wa.me/${digits}` : undefined;
}

export const instagramLink = (handle: string): string =>
  `https://www.instagram.com/${encodeSegment(textOf(handle).replace('@', '').trim())}`;

/** The link to a labelled point in Apple Maps. Phones without that app open it in the browser. */
export const mapLink = (lat: number, lng: number, name: string): string =>
  `https://maps.apple.com/?ll=${lat},${lng}&q=${encodeURIComponent(name)}`;
