import { joined } from '@/corvane/kit/format/words';

import type { Vendor } from './vendor';

/** The lines of an address, and below them what else there is to say of it. */
export function addressOf(
  vendor: Partial<Vendor>,
): { lines: string[]; extra: string | null } | null {
  const { street, city, state, zipcode, country, address } = vendor;
  const town = joined([city, state, zipcode]);
  const lines = [street, town, country].filter((line): line is string => !!line);
  return lines.length > 0 ? { lines, extra: address || null } : null;
}

/** What stands in for a vendor's picture: a firm is known by how its name begins. */
export const vendorInitials = ({ name }: Vendor): string => String(name || 'V').slice(0, 2);

/** What a list says below a vendor's name. The phone has its own place there. */
export function contactLine({ email, city, phone }: Partial<Vendor>): string {
  return email || city || (phone ? '' : 'No contact info');
}
