import { isWebAddress } from '@/core/device/link-rules';

/** The web page that a record names. People write "example.com" for it, too. */
export function pageAddress(text: string): string {
  const address = text.trim();
  return isWebAddress(address) ? address : `https://${address}`;
}

/** Nothing in somebody's address can add recipients or a text to the mail. */
export const mailAddress = (email: string): string =>
  `mailto:${encodeURIComponent(email.trim()).replaceAll('%40', '@')}`;
