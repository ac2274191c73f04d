import { isWebAddress } from '@/core/device/link-rules';

/**
 * Matches a URL scheme such as "javascript:", but not a host before a port, as in
 * "example.com:8080".
 */
const SCHEME = /^[a-z][a-z\d+-]*:(?!\d)/i;

/**
 * Turns a web address typed by a user, such as "example.com", into a URL. Null for schemes other
 * than HTTP, such as "javascript:".
 */
export function pageAddress(text: string): string | null {
  const address = text.trim();
  if (isWebAddress(address)) return address;
  return SCHEME.test(address) ? null : `https://${address}`;
}

/**
 * The `mailto:` link for an address. It is encoded so that the address can't add recipients or
 * text.
 */
export const mailAddress = (email: string): string =>
  `mailto:${encodeURIComponent(email.trim()).replaceAll('%40', '@')}`;
