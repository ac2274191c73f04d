import { isWebAddress } from '@/core/device/link-rules';

/** Such as "javascript:". What stands before a port, as in "example.com:8080", is a host. */
const SCHEME = /^[a-z][a-z\d+-]*:(?!\d)/i;

/**
 * The web page that a record names. People write "example.com" for it, too. Null for what would open
 * something else than a page.
 */
export function pageAddress(text: string): string | null {
  const address = text.trim();
  if (isWebAddress(address)) return address;
  return SCHEME.test(address) ? null : `https://${address}`;
}

/** Nothing in somebody's address can add recipients or a text to the mail. */
export const mailAddress = (email: string): string =>
  `mailto:${encodeURIComponent(email.trim()).replaceAll('%40', '@')}`;
