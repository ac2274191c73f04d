import { joined } from '@/corvane/kit/format/words';

import type { Vendor } from './vendor';

/** The lines of a vendor's address, and its additional details as `extra`. Null without an address. */
export function addressOf(
  vendor: Partial<Vendor>,
): { lines: string[]; extra: string | null } | null {
  const { street, city, state, zipcode, country, address } = vendor;
  const town = joined([city, state, zipcode]);
  const lines = [street, town, country].filter((line): line is string => !!line);
  return lines.length > 0 ? { lines, extra: address || null } : null;
}

/** The first two letters of a vendor's name, shown in place of a picture. */
export const vendorInitials = ({ name }: Vendor): string => String(name || 'V').slice(0, 2);

/** The email address or city to show below a vendor's name. Lists show the phone number separately. */
export function contactLine({ email, city, phone }: Partial<Vendor>): string {
  return email || city || (phone ? '' : 'No contact info');
}
